/** Phones draw the next rows of a list by themselves. */
export const drawRowsOnTime = (): void => undefined;

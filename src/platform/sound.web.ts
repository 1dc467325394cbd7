/** Pages in a browser play their sound without being asked. */
export const activateSound = async (): Promise<void> => undefined;

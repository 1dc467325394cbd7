/** Phones show no name over an app. */
export const nameWindow = (_page: string | undefined): void => undefined;

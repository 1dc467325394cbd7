/** Phones read the language of a text from their own settings. */
export const setPageLanguage = (_code: string): void => undefined;

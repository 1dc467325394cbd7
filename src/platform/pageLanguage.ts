let language = 'en';

/** Phones read the language of a text from their own settings, but need it for what the app says itself. */
export const setPageLanguage = (code: string): void => void (language = code);
export const getPageLanguage = (): string => language;

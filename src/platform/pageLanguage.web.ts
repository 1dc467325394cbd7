/** Tells the browser, and screen readers with it, in which language the page speaks. */
export function setPageLanguage(code: string): void {
  document.documentElement.lang = code;
}
export const getPageLanguage = (): string => document.documentElement.lang;

import { Platform } from 'react-native';
import { getPageLanguage } from './pageLanguage';

/** There a comma begins the decimals: "6,500 USD" would be heard as six and a half. */
const languages = ['fr', 'is'];

/** A browser reads a page in its own language, but a phone everything in the system's, whatever the app's. */
const mayBeMisread = () => Platform.OS !== 'web' || languages.includes(getPageLanguage());

/** Of a range, too. Other numbers, as in the title of a lot, may well have decimals. */
const amounts = /\d{1,3}(,\d{3})+(?=( - [\d,]+)?\s*[A-Z]{3}\b)/g;

/** A text as only screen readers get it. On the screen, amounts have their commas in every language. */
export const spoken = (text: string): string =>
  mayBeMisread() ? text.replace(amounts, (amount) => amount.replaceAll(',', '')) : text;

import { openUrl } from '@/navigation/webPages';

/** Links of the house's pages that are to leave the app carry this word in their address. */
export const marker = 'openbrowser';

export const openInBrowser = (url: string): void => void openUrl(url);

/** For `shouldLoad` of a page: a marked link that was pressed opens in the phone's browser. */
export function staysInPage(url: string, isPressed = false): boolean {
  if (!isPressed || !url.toLowerCase().includes(marker)) return true;
  openInBrowser(url);
  return false;
}

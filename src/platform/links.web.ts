import { appScheme, deliverLink, onOwnLink } from './ownLinks';

export { deliverLink } from './ownLinks';

const openable = /^(https?|mailto|tel|sms):/i;

/** No browser follows the app's own scheme, so the way back is an address of the page's origin. */
export const loginRedirect: string = `${window.location.origin}/identity/signed-in`;

/** The page's own address is no link; one can be given to it as `?link=`. */
export const findInitialUrl = async (): Promise<string | undefined> =>
  new URLSearchParams(window.location.search).get('link') || undefined;

export const onLink = (listener: (url: string) => void): (() => void) => onOwnLink(listener);

export const canOpenAddress = async (url: string): Promise<boolean> =>
  url.startsWith(appScheme) || openable.test(url);

export async function openAddress(url: string): Promise<void> {
  if (!(await canOpenAddress(url))) throw new Error('No program can open this address');
  if (url.startsWith(loginRedirect))
    deliverLink(`${appScheme}login${url.slice(loginRedirect.length)}`);
  else if (url.startsWith(appScheme)) deliverLink(url);
  else if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener');
  else window.location.assign(url);
}

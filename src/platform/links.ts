import * as Linking from 'expo-linking';
import { Platform } from 'react-native';
import { appScheme, deliverLink, onOwnLink } from './ownLinks';

export { deliverLink } from './ownLinks';

/** Where the identity provider sends the client back to. */
export const loginRedirect: string = `${appScheme}login`;

/** In the development client the app's links travel inside addresses of that client. */
function unwrapped(url: string | null): string | undefined {
  if (!url?.startsWith('exp://')) return url ?? undefined;
  const path = url.split('/--/')[1];
  return path ? appScheme + path : undefined;
}

/**
 * The newest link that has come before the script could hear of it. Each is told once: the phone keeps
 * it, and would tell it again when the script starts anew.
 */
export async function findInitialUrl(): Promise<string | undefined> {
  const url = unwrapped(Linking.getLinkingURL());
  Linking.clearInitialURL();
  return url;
}

export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', (event) => {
    // iPhones keep some links only after they have told of them.
    setTimeout(Linking.clearInitialURL, 0);
    const url = unwrapped(event.url);
    if (url) listener(url);
  });
  const removeOwn = onOwnLink(listener);
  return () => {
    subscription.remove();
    removeOwn();
  };
}

/** iOS takes an address with spaces, as telephone numbers have them, for the name of a file. */
const dialled = (url: string) => (url.startsWith('tel:') ? url.replaceAll(' ', '') : url);

/** Opens an address in the program that the system has for it; fails when there is none. */
export async function openAddress(url: string): Promise<void> {
  if (url.startsWith(appScheme)) deliverLink(url);
  else await Linking.openURL(dialled(url));
}

// iOS fails, rather than say no, for schemes that the build doesn't name.
const isKnown = (url: string) => Linking.canOpenURL(dialled(url)).catch(() => false);

/** Android denies knowing any program for these, unless the build has asked to see it. */
const isAlwaysTried = (url: string) =>
  Platform.OS === 'android' && /^(https?|mailto|tel|sms):/i.test(url);

export const canOpenAddress = async (url: string): Promise<boolean> =>
  url.startsWith(appScheme) || isAlwaysTried(url) || (await isKnown(url));

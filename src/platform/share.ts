import { Platform, Share } from 'react-native';
import { surfaceChanged } from './secondPress';

export type SharedLink = { title?: string; message?: string; url: string };

export type ShareOutcome = 'shared' | 'copied' | 'dismissed';

/** Opens the system's share sheet; in a browser the link goes to the clipboard. */
export async function shareLink({ title, message, url }: SharedLink): Promise<ShareOutcome> {
  // A second tap on its way up would open another.
  surfaceChanged();
  // Android shares the message alone, and iOS would show an address twice that stands in both.
  const text = Platform.OS === 'ios' && message === url ? undefined : (message ?? url);
  const { action } = await Share.share(
    text === undefined ? { title, url } : { title, message: text, url },
  );
  return action === Share.dismissedAction ? 'dismissed' : 'shared';
}

/** The same for a text that is no link. */
export const shareText = (content: { title: string; message: string }): Promise<unknown> =>
  Share.share(content);

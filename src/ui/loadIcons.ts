import { Asset } from 'expo-asset';
import { Platform } from 'react-native';
import { allIcons, images, ImageTable } from './images';

const { previousArrow, closeX, closeXSmall, closeIcon } = images;
/** Without them, bars, banners and dialogs would lack their way out. */
const waysOut = [previousArrow, closeX, closeXSmall, closeIcon, ImageTable.closeIconBlack];

/**
 * A browser fetches an icon when it is first drawn, and leaves its place empty if it can't. So all are
 * fetched ahead of an outage, one after another: that holds up nothing for which the client waits.
 */
export async function loadIcons(): Promise<void> {
  if (Platform.OS !== 'web') return;
  for (const icon of [...waysOut, ...allIcons]) {
    await Asset.loadAsync(icon as number).catch(() => undefined);
  }
}

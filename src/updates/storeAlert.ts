import { isAndroid } from '@/core/devices';
import { hasSeenNativeUpdateAlert } from '@/core/sharedFlags';
import { appStoreDownloadUrl, playStoreDownloadUrl } from '@/core/vocabulary/constants';
import { StringConstants, versionAvailableFromStore } from '@/localisation/stringConstants';
import { openUrl } from '@/navigation/webPages';
import { showAlert } from '@/platform/alert';
import type { RemoteUpdate } from './codePush';

/** Tells that only the app store has the next version, and leads there. */
export function showStoreAlert({ appVersion }: RemoteUpdate): void {
  hasSeenNativeUpdateAlert.set(true);
  showAlert(
    StringConstants.newVersionAvailable(),
    versionAvailableFromStore(appVersion, isAndroid),
    [
      { text: StringConstants.cancel(), style: 'cancel' },
      {
        text: StringConstants.update(),
        onPress: () => void openUrl(isAndroid ? playStoreDownloadUrl : appStoreDownloadUrl),
      },
    ],
  );
}

/** The same, once in a run: for whoever has not asked for an update. */
export function handleBinaryMismatch(update: RemoteUpdate): void {
  if (!hasSeenNativeUpdateAlert.get()) showStoreAlert(update);
}

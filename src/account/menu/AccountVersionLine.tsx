import { useVersion } from '@/core/versionedUrls';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { getAppVersion } from '@/utils';

/** The app's version, and the update that runs in it. */
export const AccountVersionLine = () => (
  <AppText smallText accessibilityLabel="Version #">
    {`${StringConstants.version()} ${getAppVersion} (${useVersion() ?? 'Store'})`}
  </AppText>
);

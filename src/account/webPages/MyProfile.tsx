import { getProfileUrlVersioned } from '@/core/versionedUrls';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AccountPage } from './AccountPage';

export const MyProfile = ({ componentId, codePushBundleVersion }: ScreenProps<'MyProfile'>) => (
  <AccountPage componentId={componentId} address={getProfileUrlVersioned(codePushBundleVersion)} />
);

import { getProfileUrlVersioned } from '@/core/versionedUrls';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AccountPage } from './AccountPage';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    MyProfile: { codePushBundleVersion?: string };
  }
}

export const MyProfile = ({ componentId, codePushBundleVersion }: ScreenProps<'MyProfile'>) => (
  <AccountPage componentId={componentId} address={getProfileUrlVersioned(codePushBundleVersion)} />
);

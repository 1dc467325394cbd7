import { getInvoicesUrlVersioned } from '@/core/versionedUrls';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AccountPage } from './AccountPage';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    InvoiceList: { codePushBundleVersion?: string };
  }
}

export const InvoiceList = ({ componentId, codePushBundleVersion }: ScreenProps<'InvoiceList'>) => (
  <AccountPage componentId={componentId} address={getInvoicesUrlVersioned(codePushBundleVersion)} />
);

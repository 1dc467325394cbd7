import { getInvoicesUrlVersioned } from '@/core/versionedUrls';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AccountPage } from './AccountPage';

export const InvoiceList = ({ componentId, codePushBundleVersion }: ScreenProps<'InvoiceList'>) => (
  <AccountPage componentId={componentId} address={getInvoicesUrlVersioned(codePushBundleVersion)} />
);

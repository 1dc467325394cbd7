import type { ValueOf } from '@/core/enumeration';
import { StringConstants } from '@/localisation/stringConstants';
import { formatAmount } from '@/core/utilities';
import { syncStatus, type SyncStatus } from './codePush';
import type { DownloadProgress } from './downloadUpdate';

/** What the check for an update shows beside the steps of a sync. */
export const CustomDownloadStatus = {
  UpdateAvailable: 'UpdateAvailable',
  Error: 'Error',
  CheckingForUpdate: 'CheckingForUpdate',
  PendingUpdate: 'PendingUpdate',
} as const;
export type UpdateStatus = SyncStatus | ValueOf<typeof CustomDownloadStatus>;

const statusTexts: Partial<Record<UpdateStatus, () => string>> = {
  [CustomDownloadStatus.UpdateAvailable]: StringConstants.updateAvailable,
  [CustomDownloadStatus.Error]: StringConstants.unknownError,
  [CustomDownloadStatus.PendingUpdate]: StringConstants.pleaseRestartApp,
  [CustomDownloadStatus.CheckingForUpdate]: StringConstants.checkingForUpdate,
  [syncStatus.UP_TO_DATE]: StringConstants.appUpToDate,
  [syncStatus.UPDATE_INSTALLED]: StringConstants.updateInstalled,
  [syncStatus.UNKNOWN_ERROR]: StringConstants.unknownError,
  [syncStatus.SYNC_IN_PROGRESS]: StringConstants.syncInProgress,
  [syncStatus.CHECKING_FOR_UPDATE]: StringConstants.checkingForUpdate,
  [syncStatus.DOWNLOADING_PACKAGE]: StringConstants.downloadingUpdate,
  [syncStatus.INSTALLING_UPDATE]: StringConstants.installingUpdate,
};

/** Empty for steps of which nobody needs to know. */
export const getSyncStatusString = (status: UpdateStatus): string => statusTexts[status]?.() ?? '';

export const progressText = ({ receivedBytes, totalBytes }: DownloadProgress): string =>
  `${formatAmount(receivedBytes)} / ${formatAmount(totalBytes)}`;

/** Updates of the app's script: `import * as CodePush from '@/updates/codePush'`. */
import { Platform } from 'react-native';
import { boolean, envelope, integer, optional, text, type DataOf } from '@/api/codec';
import type { BinaryUpdate } from '@/api/updates';
import type { ValueOf } from '@/core/enumeration';
import { capturePromiseException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { fetchJson } from '@/core/fetchJson';
import { configuration } from '@/core/settings/configuration';
import { deviceInfo } from '@/platform/deviceInfo';
import {
  canInstallUpdates,
  getUpdateMetadata as readMetadata,
  installUpdate,
  restartApp,
  updateState,
  type LocalPackage,
} from '@/platform/updateService';
import { withTimeLimit } from '@/core/timeLimit';
import { downloadUpdate, type DownloadProgress } from './downloadUpdate';
import { listenAppInForeground } from './listenAppInForeground';

export { updateState } from '@/platform/updateService';

/** When a downloaded update is installed. */
export const installMode = { IMMEDIATE: 0, ON_NEXT_RESUME: 2 } as const;

/** The steps that a sync tells. */
export const syncStatus = {
  UP_TO_DATE: 0,
  UPDATE_INSTALLED: 1,
  UPDATE_IGNORED: 2,
  UNKNOWN_ERROR: 3,
  SYNC_IN_PROGRESS: 4,
  CHECKING_FOR_UPDATE: 5,
  AWAITING_USER_ACTION: 6,
  DOWNLOADING_PACKAGE: 7,
  INSTALLING_UPDATE: 8,
} as const;
export type SyncStatus = ValueOf<typeof syncStatus>;

const limit = 15_000;

const offer = envelope({
  appVersion: text,
  description: text,
  isMandatory: boolean,
  label: text,
  packageHash: text,
  packageSize: integer,
});

export type RemoteUpdate = DataOf<typeof offer> & BinaryUpdate & { deploymentKey: string };

type Identity = Pick<LocalPackage, 'deploymentKey' | 'label'>;

const isSameUpdate = (one: Identity | undefined, other: Identity) =>
  one?.deploymentKey === other.deploymentKey && one.label === other.label;

/** What a deployment has that doesn't run yet, whether or not it is on the device already. */
export async function checkForUpdate(
  deploymentKey = configuration.updateDeployment,
): Promise<RemoteUpdate | undefined> {
  if (!canInstallUpdates) return undefined;
  const running = await readMetadata(updateState.RUNNING);
  const question = new URLSearchParams({
    deploymentKey,
    appVersion: deviceInfo.appVersion,
    label: running?.deploymentKey === deploymentKey ? running.label : '',
  });
  const answer = await withTimeLimit(limit, (signal) =>
    fetchJson(`${configuration.updates}/check?${question}`, { signal }),
  );
  const found = optional(offer).decode(answer);
  return (
    found && {
      ...found,
      deploymentKey,
      updateAppVersion: found.appVersion !== deviceInfo.appVersion,
    }
  );
}

let isWaitingForReturn = false;

/** In a browser "returning" is a change of tabs: there an update waits until the page is loaded anew. */
function restartOnReturn(): void {
  if (Platform.OS === 'web' || isWaitingForReturn) return;
  isWaitingForReturn = true;
  listenAppInForeground((isBack) => {
    if (isBack) void restartApp();
  });
}

type SyncConfig = { deploymentKey?: string; installMode: ValueOf<typeof installMode> };

type SyncListeners = {
  onStatus?: (status: SyncStatus) => void;
  onProgress?: (progress: DownloadProgress) => void;
  onNativeVersionMismatch?: (update: RemoteUpdate) => void;
};

/** How often somebody has chosen what is to run. */
let choices = 0;

/**
 * Looks for the newest release of a deployment, fetches it unless it is on the device, and installs
 * it. Until then the update that was installed before stays. Whoever chooses another one meanwhile
 * gets that: the earlier sync ends in silence.
 */
export async function codePushSync(config: SyncConfig, listeners: SyncListeners): Promise<void> {
  if (config.installMode === installMode.IMMEDIATE) choices += 1;
  const choice = choices;
  const isOutdone = () => choice !== choices;
  const onStatus = (status: SyncStatus) => {
    if (!isOutdone()) listeners.onStatus?.(status);
  };
  try {
    onStatus(syncStatus.CHECKING_FOR_UPDATE);
    const update = await checkForUpdate(config.deploymentKey);
    if (!update) return onStatus(syncStatus.UP_TO_DATE);
    if (update.updateAppVersion) {
      onStatus(syncStatus.UPDATE_IGNORED);
      return listeners.onNativeVersionMismatch?.(update);
    }
    if (!isSameUpdate(await readMetadata(updateState.LATEST), update)) {
      onStatus(syncStatus.DOWNLOADING_PACKAGE);
      await downloadUpdate(update, (progress) => {
        if (!isOutdone()) listeners.onProgress?.(progress);
      });
      if (isOutdone()) return;
      onStatus(syncStatus.INSTALLING_UPDATE);
      const { updateAppVersion: _, ...record } = update;
      await installUpdate({ ...record, failedInstall: false, isFirstRun: false, isPending: true });
    }
    onStatus(syncStatus.UPDATE_INSTALLED);
    if (config.installMode === installMode.IMMEDIATE) await restartApp();
    else restartOnReturn();
  } catch (error) {
    onStatus(syncStatus.UNKNOWN_ERROR);
    throw error;
  }
}

/** The record of an update; a failure counts as none. */
export async function getUpdateMetadata(
  state: ValueOf<typeof updateState>,
): Promise<LocalPackage | undefined> {
  try {
    return await readMetadata(state);
  } catch (error) {
    capturePromiseException(
      error,
      'Error getting Codepush update metadata',
      'info',
      createTags(undefined, 'codepush'),
      {
        Codepush: { 'Update state': String(state) },
        ...codeLocation('CodePush-Calvoro', 'getUpdateMetadata'),
      },
    );
    return undefined;
  }
}

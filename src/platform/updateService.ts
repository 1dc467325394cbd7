import { reloadAppAsync } from 'expo';
import { Platform } from 'react-native';
import { deviceInfo } from './deviceInfo';
import { getItem, setItem } from './keyValueStore';

/** The record of an update of the app's script that is on the device. */
export type LocalPackage = {
  /** The native version that it is made for. */
  appVersion: string;
  deploymentKey: string;
  description: string;
  failedInstall: boolean;
  isFirstRun: boolean;
  isMandatory: boolean;
  /** Runs from the next start on. */
  isPending: boolean;
  label: string;
  packageHash: string;
  packageSize: number;
};

/** Which update is asked for: the one that runs, the one that waits, or the newest of both. */
export const updateState = { RUNNING: 0, PENDING: 1, LATEST: 2 } as const;

/**
 * Browsers and development builds load the newest script at every start, so their updates are
 * installed by keeping the record. Other builds run the script that they came with, until a native
 * kit takes the place of the functions here.
 */
export const canInstallUpdates: boolean = Platform.OS === 'web' || __DEV__;

const recordKey = '@QuorlensStore:InstalledUpdate';

/** What is damaged counts as none; so does an update for an older app than the store has brought since. */
async function readRecord(): Promise<LocalPackage | undefined> {
  try {
    const record = JSON.parse((await getItem(recordKey)) ?? 'null') as LocalPackage | null;
    return record?.appVersion === deviceInfo.appVersion ? record : undefined;
  } catch {
    return undefined;
  }
}

const keepRecord = (update: LocalPackage) => setItem(recordKey, JSON.stringify(update));

async function startInstalled(): Promise<LocalPackage | undefined> {
  const installed = await readRecord();
  if (!installed?.isPending) return installed;
  const running = { ...installed, isPending: false };
  await keepRecord(running).catch(() => undefined);
  return { ...running, isFirstRun: true };
}

let running: Promise<LocalPackage | undefined> | undefined;

/** To be called by the start: what is installed then runs until the next one. */
export const notifyAppReady = (): Promise<LocalPackage | undefined> =>
  (running ??= startInstalled());

export async function getUpdateMetadata(state: number): Promise<LocalPackage | undefined> {
  const current = await notifyAppReady();
  if (state === updateState.RUNNING) return current;
  const installed = await readRecord();
  if (state === updateState.PENDING) return installed?.isPending ? installed : undefined;
  return installed ?? current;
}

/** Has an update run from the next start on. */
export const installUpdate = (update: LocalPackage): Promise<void> =>
  keepRecord({ ...update, isPending: true });

const pause = (milliseconds: number) =>
  new Promise<void>((resolve) => setTimeout(resolve, milliseconds));

const lastTasks: (() => Promise<unknown>)[] = [];

/** For what would be lost with the running script, such as reports that wait to be sent. */
export const beforeRestart = (task: () => Promise<unknown>): void => void lastTasks.push(task);

/** Has the last tasks done, which don't hold up the end for long. */
export async function finishLastTasks(): Promise<void> {
  // What has just been reported may still be on its way to those who send it.
  await pause(0);
  await Promise.race([pause(1_000), Promise.allSettled(lastTasks.map((task) => task()))]);
}

/** Starts the app's script anew, with the newest installed update. */
export async function restartApp(): Promise<void> {
  await finishLastTasks();
  await reloadAppAsync();
}

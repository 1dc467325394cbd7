import { reloadAppAsync } from 'expo';

/** The record that an update service keeps of an update on the device. */
export type UpdatePackage = {
  appVersion: string;
  deploymentKey: string;
  description: string;
  failedInstall: boolean;
  isFirstRun: boolean;
  isMandatory: boolean;
  isPending: boolean;
  label: string;
  packageHash: string;
  packageSize: number;
};

export type RemoteUpdate = { appVersion: string; updateAppVersion: boolean };

export type SyncOptions = { deploymentKey?: string; installMode: number; updateDialog?: boolean };

export type SyncCallbacks = {
  onStatus?: (status: number) => void;
  onProgress?: (receivedBytes: number, totalBytes: number) => void;
  onNativeVersionMismatch?: (update: RemoteUpdate) => void;
};

const upToDate = 0;

/**
 * This build is connected to no update service: it always runs the script that it came with, and
 * every question is answered so. A service's client kit takes the place of these functions.
 */
export const getUpdateMetadata = async (_state: number): Promise<UpdatePackage | undefined> =>
  undefined;
export const checkForUpdate = async (_deploymentKey?: string): Promise<RemoteUpdate | undefined> =>
  undefined;
export async function sync(_options: SyncOptions, callbacks: SyncCallbacks = {}): Promise<number> {
  callbacks.onStatus?.(upToDate);
  return upToDate;
}
export const notifyAppReady = async (): Promise<void> => undefined;
export const clearUpdates = async (): Promise<void> => undefined;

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

/** Starts the app's script anew. */
export async function restartApp(): Promise<void> {
  await finishLastTasks();
  await reloadAppAsync();
}

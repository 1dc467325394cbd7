import AsyncStorage from '@react-native-async-storage/async-storage';
import { waitFor } from '@testing-library/react-native';
import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex } from '@noble/hashes/utils';
import { deviceInfo } from '@/platform/deviceInfo';
import * as service from '@/platform/updateService';
import * as CodePush from './codePush';

const { syncStatus, installMode, updateState } = CodePush;
const restart = jest.spyOn(service, 'restartApp').mockResolvedValue();

const script = new TextEncoder().encode('the newest script');
const release = (label: string, changes: object = {}) => ({
  appVersion: deviceInfo.appVersion,
  description: '',
  isMandatory: false,
  label,
  packageHash: bytesToHex(sha256(script)),
  packageSize: script.length,
  ...changes,
});

let offered: object | null = null;
global.fetch = (async () => Response.json(offered)) as unknown as typeof fetch;

/** Every request for a script that is under way; each gets the script when it is told to. */
const requests: Download[] = [];
class Download {
  status = 0;
  response?: ArrayBuffer;
  onprogress?: (event: { loaded: number }) => void;
  onloadend?: () => void;
  open() {}
  abort() {}
  send() {
    requests.push(this);
  }
  arrive(bytes = script) {
    this.onprogress?.({ loaded: bytes.length });
    Object.assign(this, { status: 200, response: bytes.slice().buffer });
    this.onloadend?.();
  }
}
global.XMLHttpRequest = Download as unknown as typeof XMLHttpRequest;

const isDownloading = ({ steps }: { steps: unknown[] }) =>
  waitFor(() => expect(steps).toContain(DOWNLOADING_PACKAGE));

function sync(mode: 0 | 2 = installMode.IMMEDIATE) {
  const steps: unknown[] = [];
  const done = CodePush.codePushSync(
    { installMode: mode },
    {
      onStatus: (status) => steps.push(status),
      onProgress: ({ receivedBytes, totalBytes }) => steps.push(receivedBytes / totalBytes),
      onNativeVersionMismatch: ({ appVersion }) => steps.push(appVersion),
    },
  );
  return { steps, done };
}

const { CHECKING_FOR_UPDATE, DOWNLOADING_PACKAGE, INSTALLING_UPDATE, UPDATE_INSTALLED } =
  syncStatus;

beforeEach(async () => {
  jest.clearAllMocks();
  requests.length = 0;
  await AsyncStorage.clear();
});

test('an update that waits is still news, and is installed without a second download', async () => {
  offered = release('v1');
  const inBackground = sync(installMode.ON_NEXT_RESUME);
  const byHand = sync();
  await isDownloading(byHand);
  expect(requests).toHaveLength(1);
  requests[0]!.arrive();
  await Promise.all([inBackground.done, byHand.done]);
  expect(byHand.steps).toEqual([
    CHECKING_FOR_UPDATE,
    DOWNLOADING_PACKAGE,
    1,
    INSTALLING_UPDATE,
    UPDATE_INSTALLED,
  ]);
  expect(restart).toHaveBeenCalledTimes(1);

  expect(await CodePush.getUpdateMetadata(updateState.RUNNING)).toBeUndefined();
  expect(await CodePush.checkForUpdate()).toMatchObject({ label: 'v1' });
  const again = sync();
  await again.done;
  expect(again.steps).toEqual([CHECKING_FOR_UPDATE, UPDATE_INSTALLED]);
  expect(requests).toHaveLength(1);
});

test('of two updates that are chosen, the later one is installed', async () => {
  offered = release('v1');
  const first = sync();
  await isDownloading(first);
  offered = release('v2');
  const second = sync();
  await isDownloading(second);
  requests[0]!.arrive();
  await Promise.all([first.done, second.done]);
  expect(first.steps).toEqual([CHECKING_FOR_UPDATE, DOWNLOADING_PACKAGE]);
  expect(restart).toHaveBeenCalledTimes(1);
  expect(await CodePush.getUpdateMetadata(updateState.LATEST)).toMatchObject({ label: 'v2' });
});

test('a script that is not the announced one leaves what was installed before', async () => {
  offered = release('v1');
  const first = sync();
  await isDownloading(first);
  requests[0]!.arrive();
  await first.done;

  offered = release('v2');
  const second = sync();
  await isDownloading(second);
  requests[1]!.arrive(new TextEncoder().encode('something else'));
  await expect(second.done).rejects.toThrow('not the one that was announced');
  expect(second.steps.at(-1)).toBe(syncStatus.UNKNOWN_ERROR);
  expect(await CodePush.getUpdateMetadata(updateState.LATEST)).toMatchObject({ label: 'v1' });
});

test('a build that is too old hears of the store, and never that it is up to date', async () => {
  offered = release('v1', { appVersion: '2.0.0' });
  const { steps, done } = sync();
  await done;
  expect(steps).toEqual([CHECKING_FOR_UPDATE, syncStatus.UPDATE_IGNORED, '2.0.0']);

  offered = null;
  const next = sync();
  await next.done;
  expect(next.steps).toEqual([CHECKING_FOR_UPDATE, syncStatus.UP_TO_DATE]);
});

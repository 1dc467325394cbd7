import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex } from '@noble/hashes/utils';
import { configuration } from '@/core/settings/configuration';
import { createListeners } from '@/platform/listeners';

export type DownloadProgress = { receivedBytes: number; totalBytes: number };

type Package = { packageHash: string; packageSize: number };

/** A line over which nothing has come for so long is given up. */
const patience = 30_000;

/** By a request of the older kind: only these tell on phones, too, how much has come. */
const load = (address: string, onReceived: (bytes: number) => void): Promise<Uint8Array> =>
  new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    let timer: ReturnType<typeof setTimeout>;
    const wait = () => {
      clearTimeout(timer);
      timer = setTimeout(() => request.abort(), patience);
    };
    request.open('GET', address);
    request.responseType = 'arraybuffer';
    request.onprogress = ({ loaded }) => {
      wait();
      onReceived(loaded);
    };
    request.onloadend = () => {
      clearTimeout(timer);
      if (request.status === 200) resolve(new Uint8Array(request.response as ArrayBuffer));
      else reject(new Error(`The update did not arrive, status ${request.status}`));
    };
    wait();
    request.send();
  });

function start({ packageHash, packageSize }: Package) {
  const progress = createListeners<[progress: DownloadProgress]>();
  const address = `${configuration.updates}/packages/${packageHash}`;
  const done = load(address, (receivedBytes) =>
    progress.emit({ receivedBytes, totalBytes: packageSize }),
  ).then((script) => {
    if (bytesToHex(sha256(script)) !== packageHash) {
      throw new Error('The update is not the one that was announced');
    }
  });
  return { done, progress };
}

const underWay = new Map<string, ReturnType<typeof start>>();

/** Fetches an update and checks it. Whoever wants the same one meanwhile shares the download. */
export async function downloadUpdate(
  update: Package,
  onProgress: (progress: DownloadProgress) => void,
): Promise<void> {
  const download = underWay.get(update.packageHash) ?? start(update);
  underWay.set(update.packageHash, download);
  const stop = download.progress.add(onProgress);
  try {
    await download.done;
  } finally {
    stop();
    underWay.delete(update.packageHash);
  }
}

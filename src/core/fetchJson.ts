/** Browsers word a lost connection in ways of their own; the app knows phones' way. */
const lost = (cause: unknown): never => {
  throw new Error('Network request failed', { cause });
};

/** What an address answers, whatever the status; fails when that is no JSON. */
export const fetchJson = async (address: string, options?: RequestInit): Promise<unknown> =>
  (await fetch(address, options).catch(lost)).json();

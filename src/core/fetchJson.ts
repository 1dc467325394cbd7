import { connectionLost } from './connectionLost';
import { usualLimit, withTimeLimit } from './timeLimit';

/** What an address answers, whatever the status; fails when that is no JSON, or takes too long. */
export const fetchJson = (address: string, options?: RequestInit): Promise<unknown> =>
  withTimeLimit(usualLimit, async (signal) =>
    (await fetch(address, { ...options, signal })).json(),
  ).catch((reason: unknown) => {
    throw connectionLost(reason);
  });

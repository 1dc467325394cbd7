import { createCollector } from './collector/collector';
import { createPushes } from './desk/pushes';
import { createFaults } from './faults';
import { createIdentity } from './identity/identity';
import type { Keep } from './identity/keep';
import { createMails } from './mails';
import { createRefusals } from './refusals';
import { createSearchKeys } from './search/keys';
import { seed } from './seed/seed';
import { createStore } from './store/store';
import { createReleases } from './updates/releases';

export type House = ReturnType<typeof createHouse>;

/** What the house's services share. Every service takes it as an argument; there are no globals. */
export function createHouse(keep?: Keep) {
  const store = createStore();
  seed(store);
  return {
    store,
    identity: createIdentity(store, keep),
    searchKeys: createSearchKeys(),
    faults: createFaults(),
    mails: createMails(),
    refusals: createRefusals(),
    pushes: createPushes(),
    collector: createCollector(),
    releases: createReleases(),
  };
}

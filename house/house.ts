import { createFaults } from './faults';
import { createIdentity } from './identity/identity';
import { createSearchKeys } from './search/keys';
import { seed } from './seed/seed';
import { createMails } from './mails';
import { createStore } from './store/store';

export type House = ReturnType<typeof createHouse>;

/** What the house's services share. Every service takes it as an argument; there are no globals. */
export function createHouse() {
  const store = createStore();
  seed(store);
  return {
    store,
    identity: createIdentity(store),
    faults: createFaults(),
    mails: createMails(),
    searchKeys: createSearchKeys(),
  };
}

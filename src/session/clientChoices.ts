import { isSameRecord } from '@/core/records';
import { observable, useObservable, type Observable } from '@/core/stores/observable';
import { claimsOf, reactiveTokenInfo } from './authService';
import { clientLeft } from './events';

/** Who makes a choice: a visitor until they sign in, and from then on that client. */
type Maker = { id?: string };

let present: Maker = {};
/** The client, or the one before a visitor: their session may just have ended. */
const latestId = observable<string | undefined>(undefined);

/** By the token, since the house can tell much later who has signed in. */
function followClient() {
  const { sub: id }: { sub?: string } = claimsOf(reactiveTokenInfo.get());
  if (!id) return;
  present.id = id;
  latestId.set(id);
}
followClient();
reactiveTokenInfo.subscribe(followClient);
clientLeft.subscribe(() => {
  present = {};
});

/** In the order of their makers: the latest choice counts. */
type Made<Choices> = ReadonlyMap<Maker, Partial<Choices>>;

export type ClientChoices<Choices extends object> = {
  made: Observable<Made<Choices>>;
  /** What the client has chosen, for event handlers; components take `useClientChoices`. */
  get: () => Partial<Choices>;
  choose: (choices: Partial<Choices>) => void;
};

function ownOf<Choices extends object>(made: Made<Choices>, id?: string): Partial<Choices> {
  const own = [...made].filter(([maker]) => !maker.id || maker.id === id);
  return Object.assign({}, ...own.map(([, choices]) => choices));
}

/**
 * Keeps what a client chooses on the way to an order. It waits for them, whatever comes between, be it the
 * end of their session, and is for no other client. Visitors keep theirs as they sign in.
 */
export function clientChoices<Choices extends object>(): ClientChoices<Choices> {
  const made = observable<Made<Choices>>(new Map());
  const get = () => ownOf(made.get(), latestId.get());
  return {
    made,
    get,
    choose(choices) {
      const before = get();
      // What stands there already remains the choice of whoever has made it.
      if (isSameRecord(before, { ...before, ...choices })) return;
      const all = made.get();
      made.set(new Map(all).set(present, { ...all.get(present), ...choices }));
    },
  };
}

export const useClientChoices = <Choices extends object>({
  made,
}: Pick<ClientChoices<Choices>, 'made'>): Partial<Choices> =>
  ownOf(useObservable(made), useObservable(latestId));

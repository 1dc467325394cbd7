import { isSameRecord } from '@/core/records';
import { observable, useObservable, type Observable } from '@/core/stores/observable';
import * as UserStore from './user/userStore';

/** Who has signed in on this device, one after another. */
const clients = observable<readonly string[]>([]);
/** Who is signed in, if the house has told that yet. */
let present: string | undefined;

function followClient() {
  const { id } = UserStore.getUser();
  if (id && id !== present) clients.set([...clients.get(), id]);
  present = id;
}
followClient();
UserStore.InternalStore.subscribe(followClient);

/** Each with the place of its maker among the clients: that of a visitor is the next. */
type Made<Choices> = readonly { choices: Partial<Choices>; maker: number }[];

export type ClientChoices<Choices extends object> = {
  made: Observable<Made<Choices>>;
  /** What the client has chosen, for event handlers; components take `useClientChoices`. */
  get: () => Partial<Choices>;
  choose: (choices: Partial<Choices>) => void;
};

/** A visitor is taken to be the latest client: their session may just have ended. */
function ownOf<Choices extends object>(
  made: Made<Choices>,
  known: readonly string[],
): Partial<Choices> {
  const isOwn = (maker: number) => maker === known.length || known[maker] === known.at(-1);
  const own = made.filter(({ maker }) => isOwn(maker)).map(({ choices }) => choices);
  return Object.assign({}, ...own);
}

/**
 * Keeps what a client chooses on the way to an order. It waits for them, whatever comes between, be it the
 * end of their session, and is for no other client. Visitors keep theirs as they sign in.
 */
export function clientChoices<Choices extends object>(): ClientChoices<Choices> {
  const made = observable<Made<Choices>>([]);
  const get = () => ownOf(made.get(), clients.get());
  return {
    made,
    get,
    choose(choices) {
      const before = get();
      // What stands there already remains the choice of whoever has made it.
      if (isSameRecord(before, { ...before, ...choices })) return;
      const maker = clients.get().length - (present ? 1 : 0);
      made.set([...made.get(), { choices, maker }]);
    },
  };
}

export const useClientChoices = <Choices extends object>({
  made,
}: Pick<ClientChoices<Choices>, 'made'>): Partial<Choices> =>
  ownOf(useObservable(made), useObservable(clients));

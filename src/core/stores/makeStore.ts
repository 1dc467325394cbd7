export type StoreConfig<State> = { initialState: State };

export type StoreListener<State> = {
  /** True means that the change is worth a call; without it every update calls. */
  compare?: (previous: State, next: State) => boolean;
  callback: (next: State) => unknown;
};

type Registration<State> = StoreListener<State> & {
  id: string;
  skipInitial?: boolean;
  newState?: State;
  onFirstListener?: (state: State) => unknown;
};

export type Store<State> = ReturnType<typeof MakeStore<State>>;

/**
 * One state value with listeners keyed by id. Resources that a store needs only while somebody
 * listens (sockets) start with the first registration and end with the last.
 */
export function MakeStore<State>({ initialState }: StoreConfig<State>) {
  let state = initialState;
  // Both lists are replaced, never changed: a pass under way keeps the list that it began with.
  let listeners: [id: string, listener: StoreListener<State>][] = [];
  let followers: (() => void)[] = [];

  const getState = () => state;

  const update = (next: State): void => {
    const previous = state;
    state = next;
    for (const [, { compare, callback }] of listeners) {
      if (!compare || compare(previous, next)) callback(next);
    }
    for (const follower of followers) follower();
  };

  return {
    getState,
    update,

    asyncUpdate: (transform: (current: State) => State): void => update(transform(state)),

    updateAndReturn: (next: State): State => {
      update(next);
      return next;
    },

    updateWithSideEffects: <Outcome>(next: State, effect: (next: State) => Outcome): Outcome => {
      update(next);
      return effect(next);
    },

    register: ({
      id,
      skipInitial,
      newState,
      onFirstListener,
      compare,
      callback,
    }: Registration<State>) => {
      const entry: [string, StoreListener<State>] = [id, { compare, callback }];
      const known = listeners.some(([existing]) => existing === id);
      listeners = known
        ? listeners.map((existing) => (existing[0] === id ? entry : existing))
        : [entry, ...listeners];

      if (newState !== undefined) update(newState);
      else if (!skipInitial) callback(state);

      if (listeners.length === 1) onFirstListener?.(state);
    },

    unregister: ({ id, onLastListener }: { id: string; onLastListener?: () => unknown }): void => {
      listeners = listeners.filter(([existing]) => existing !== id);
      if (listeners.length === 0) onLastListener?.();
    },

    /** For `useStore`: hears of every update, and never counts as a first or last listener. */
    subscribe: (follower: () => void): (() => void) => {
      const own = () => follower();
      followers = [...followers, own];
      return () => {
        followers = followers.filter((existing) => existing !== own);
      };
    },
  };
}

/** Runs an effect on a value that may be missing. */
export function sideEffect<Value>(
  value: Value | undefined,
  effect: (value: Value) => unknown,
): void {
  if (value !== undefined) effect(value);
}

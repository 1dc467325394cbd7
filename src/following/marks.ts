import type { Result } from '@/core/result';
import { MakeStore } from '@/core/stores/makeStore';
import { shortLimit, withTimeLimit } from '@/core/timeLimit';
import { showFailure } from '@/navigation/alertBanners/showFailure';
import { signedOut } from '@/session/events';
import { sessionGuard } from '@/session/sessionCounter';

/** What the client wants of one thing, from the first press on. */
type Press = {
  wanted: boolean;
  /** Tells a newer press from the one that was sent. */
  number: number;
  /** The screen on which it was made. */
  componentId: string;
  /** What the house has taken, and when. */
  taken?: { value: boolean; at: number };
};

type Send = (value: boolean) => Promise<Result<unknown>>;

type Marks = {
  /** As the house told it last. */
  told: ReadonlyMap<string, boolean>;
  /** What the client has pressed, until the house tells of it. */
  presses: ReadonlyMap<string, Press>;
};

/** Whether a thing is marked; nothing when that isn't known. */
export const markOf = ({ told, presses }: Marks, key: string): boolean | undefined =>
  presses.get(key)?.wanted ?? told.get(key);

/** Those that the house is about to answer, of all kinds of marks. */
const orders = new Set<Promise<void>>();
signedOut.subscribe(() => orders.clear());

/**
 * Resolves once the house has taken what was marked until now. Whoever asks it for a list that depends on
 * marks waits for that, or what the client has marked a moment ago is missing there until they return.
 */
export const marksTaken = async (): Promise<void> => void (await Promise.all(orders));

/**
 * Things that the client marks, such as what they save or follow. A press shows at once, wherever the
 * thing does. An answer that was on its way meanwhile is older than the press and doesn't undo it.
 */
export function createMarks() {
  const nothing: Marks = { told: new Map(), presses: new Map() };
  const store = MakeStore({ initialState: nothing });
  const underWay = new Set<string>();
  /** When the house was asked for what is told of each thing. */
  const askedAt = new Map<string, number>();
  let now = 0;

  const setPress = (key: string, press: Press | undefined) => {
    const { told, presses } = store.getState();
    const next = new Map(presses);
    if (press) next.set(key, press);
    else next.delete(key);
    store.update({ told, presses: next });
  };

  signedOut.subscribe(() => {
    underWay.clear();
    store.update(nothing);
  });

  /**
   * One order is under way for each thing; presses meanwhile wait, and only the last of them counts. One
   * that fails is taken back unless a newer one came, and says so on its screen.
   */
  async function order(key: string, send: Send): Promise<void> {
    const sameSession = sessionGuard();
    const pressOf = () => store.getState().presses.get(key);
    underWay.add(key);
    let isOpen = true;
    while (isOpen) {
      const sent = pressOf()!;
      const answer = await send(sent.wanted);
      if (!sameSession()) return;
      const latest = pressOf()!;
      const taken = answer.ok ? { value: sent.wanted, at: ++now } : latest.taken;
      const hasNewer = latest.number !== sent.number;
      isOpen = hasNewer && !(answer.ok && latest.wanted === sent.wanted);
      if (answer.ok || isOpen) {
        setPress(key, { ...latest, taken });
      } else {
        setPress(key, taken && { ...latest, wanted: taken.value, taken });
        showFailure(latest.componentId);
      }
    }
    underWay.delete(key);
  }

  return {
    store,

    isUnderWay: (key: string): boolean => underWay.has(key),

    /** To be called before the house is asked. Gives the function that takes its answer. */
    startReading() {
      const startedAt = ++now;
      const sameSession = sessionGuard();
      /** What the answer doesn't speak of stays as it was, unless it tells everything. */
      return (answer: Marks['told'], isEverything = false): void => {
        if (!sameSession()) return;
        const { told, presses } = store.getState();
        const news = [...answer].filter(([key]) => (askedAt.get(key) ?? 0) < startedAt);
        for (const [key] of news) askedAt.set(key, startedAt);
        const isNewer = ([key, { taken }]: [string, Press]) =>
          underWay.has(key) || (taken?.at ?? 0) > startedAt || !(isEverything || answer.has(key));
        store.update({
          told: new Map([...(isEverything ? [] : told), ...news]),
          presses: new Map([...presses].filter(isNewer)),
        });
      };
    },

    /** Marks a thing, or takes the mark back; resolves with the house's answer. */
    async press(key: string, wanted: boolean, componentId: string, send: Send): Promise<void> {
      setPress(key, { ...store.getState().presses.get(key), wanted, componentId, number: ++now });
      if (underWay.has(key)) return;
      const answered = order(key, send);
      // A house that is silent holds up no list for longer, be it the first or the next.
      const awaited = withTimeLimit(shortLimit, () => answered).catch(() => {});
      orders.add(awaited);
      void awaited.then(() => orders.delete(awaited));
      await answered;
    },
  };
}

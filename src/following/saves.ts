import { useEffect } from 'react';
import { itemType, type FollowOrigin } from '@/analytics/labels';
import { itemFollowed, itemUnfollowed } from '@/analytics/screenAnalytics';
import { SaveMutation, UnsaveMutation } from '@/api/myAccount';
import { savedItemsQuery } from '@/api/saves';
import { logException, Severity } from '@/core/errors/errorReporting';
import { useStore } from '@/core/stores/useStore';
import type { SaveableTypes } from '@/core/vocabulary/apiEnums';
import { onResume } from '@/core/onResume';
import { useToken } from '@/session/auth';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import { runOrder } from '@/session/orders';
import { sessionGuard } from '@/session/sessionCounter';
import { createMarks, markOf } from './marks';

export type SavableItem = { id: string; saveableType: SaveableTypes };

const marks = createMarks();
const keyOf = ({ saveableType, id }: SavableItem) => `${saveableType}:${id}`;

// Reading

/** Hearts that come into view together ask together: a page can hold dozens. */
const pause = 50;
const mostAtOnce = 50;
const waiting = new Map<string, SavableItem>();

/** Those with a heart on some page. Clients save on other devices, too, and answers get lost. */
const shown = new Set<SavableItem>();
onResume(() => shown.forEach(ask));

function ask(item: SavableItem): void {
  if (waiting.size === 0) setTimeout(askForWaiting, pause);
  waiting.set(keyOf(item), item);
}

function askForWaiting(): void {
  // In one order, so that few different questions are put together.
  const items = [...waiting.values()].sort((one, other) =>
    one.saveableType.localeCompare(other.saveableType),
  );
  waiting.clear();
  while (items.length > 0) void read(items.splice(0, mostAtOnce));
}

/** Which of the items are saved, by their keys; nothing without an answer. */
async function askHouse(items: SavableItem[]): Promise<ReadonlyMap<string, boolean> | undefined> {
  const answer = await runOperation(
    savedItemsQuery(items.map(({ saveableType }) => saveableType)),
    Object.fromEntries(items.map(({ id }, index) => [`item${index}`, id])),
    { context: { ...clientApiContext, isPersonal: true }, fetchPolicy: 'no-cache' },
  );
  // Reported by the client already.
  if (!answer.ok) return undefined;
  return new Map(
    items.flatMap((item, index) => {
      const found = answer.value[`item${index}`];
      return found && 'isSaved' in found && found.isSaved !== undefined
        ? [[keyOf(item), found.isSaved]]
        : [];
    }),
  );
}

/**
 * For whoever asks the house for things that are saved: to be called before, and then told which they
 * are. Their hearts needn't ask first.
 */
export function startReadingSaved(): (items: readonly SavableItem[]) => void {
  const take = marks.startReading();
  return (items) => take(new Map(items.map((item) => [keyOf(item), true])));
}

async function read(items: SavableItem[]): Promise<void> {
  const take = marks.startReading();
  const answer = await askHouse(items);
  if (answer) take(answer);
}

// Saving

export const isSaveUnderWay = (item: SavableItem): boolean => marks.isUnderWay(keyOf(item));

/** Saves an item or no longer does. Every heart of it shows that at once, and takes it back if it fails. */
export const setSaved = (
  item: SavableItem,
  isSaved: boolean,
  followOrigin: FollowOrigin | undefined,
  componentId: string,
): Promise<void> =>
  marks.press(keyOf(item), isSaved, componentId, async (save) => {
    const { id, saveableType } = item;
    const sameSession = sessionGuard();
    const answer = await runOrder(
      save ? SaveMutation : UnsaveMutation,
      { id, saveableType },
      async () => (await askHouse([item]))?.get(keyOf(item)) === save,
    );
    if (!sameSession()) return answer;
    if (answer.ok) {
      const track = save ? itemFollowed : itemUnfollowed;
      const action = 'Quick Save';
      track({ itemType: itemType[saveableType], followOrigin, productId: id, action });
    } else {
      const contexts = { info: { retailItemId: id } };
      logException({ error: answer.error, metadata: { level: Severity.Info, contexts } });
    }
    return answer;
  });

/** As far as that is known by now, for what is drawn only for a moment. */
export const wasSaved = (item: SavableItem): boolean | undefined =>
  markOf(marks.store.getState(), keyOf(item));

/** Whether the client has saved an item; nothing until that is known. */
export function useIsSaved({ id, saveableType }: SavableItem): boolean | undefined {
  const token = useToken();
  useEffect(() => {
    if (!token) return;
    const item = { id, saveableType };
    shown.add(item);
    ask(item);
    return () => void shown.delete(item);
  }, [token, id, saveableType]);
  const key = keyOf({ id, saveableType });
  return useStore(marks.store, (state) => markOf(state, key));
}

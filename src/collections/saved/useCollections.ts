import { useEffect, useState } from 'react';
import { FavoritesScreenTab, type AuctionFilterTypes } from '@/analytics/enums';
import { observable, useObservable } from '@/core/stores/observable';
import { currentFavoritesScreenTab } from '@/navigation/auctionNavigation';
import { useToken } from '@/session/auth';
import { screenAppeared, signedOut } from '@/session/events';
import { getComponentName } from '@/utils';
import {
  firstCollections,
  reduce,
  type Collections,
  type CollectionsEvent,
  type Load,
} from './collectionsState';
import { readSavedAuctions, readSavedObjects } from './readSaved';

const read = ({ of, filter, cursor, atLeast }: Load) =>
  of === FavoritesScreenTab.OBJECTS
    ? readSavedObjects(filter, cursor, atLeast)
    : // Sales are never narrowed to the shop.
      readSavedAuctions(filter as AuctionFilterTypes, cursor, atLeast);

/** Keeps the state of the collections screen: tells it what happens, and makes the loads it wants. */
export function useCollections(): {
  collections: Collections;
  tell: (event: CollectionsEvent) => void;
} {
  const [{ kept, tell }] = useState(() => {
    const kept = observable(firstCollections(currentFavoritesScreenTab.get()));
    const tell = (event: CollectionsEvent) => {
      const { state, loads } = reduce(kept.get(), event);
      kept.set(state);
      for (const load of loads) {
        void read(load).then((answer) => tell({ kind: 'answered', load, answer }));
      }
    };
    return { kept, tell };
  });

  useEffect(() => {
    const shown = getComponentName();
    if (shown) tell({ kind: 'appeared', screen: shown });
    const stops = [
      screenAppeared.subscribe(({ componentName: screen }) => tell({ kind: 'appeared', screen })),
      currentFavoritesScreenTab.subscribe((tab) => tell({ kind: 'tabChosen', tab })),
      signedOut.subscribe(() => tell({ kind: 'signedOut' })),
    ];
    return () => stops.forEach((stop) => stop());
  }, [tell]);

  const token = useToken();
  useEffect(() => tell({ kind: 'tokenChanged', isSignedIn: Boolean(token) }), [tell, token]);

  return { collections: useObservable(kept), tell };
}

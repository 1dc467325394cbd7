/*
 * Connects the pure `reduce` with the app: screens, tabs, sign-out and the token come in as
 * events, and the loads that `reduce` returns are read here. Each answer goes back through the
 * same `dispatch`, which may in turn bring new loads. The state lives in an observable, so
 * `dispatch` works on the latest state and not on that of the last render.
 */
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
  dispatch: (event: CollectionsEvent) => void;
} {
  // Made once and kept, so `dispatch` stays the same function and the effects below don't
  // subscribe anew with each render.
  const [{ kept, dispatch }] = useState(() => {
    const kept = observable(firstCollections(currentFavoritesScreenTab.get()));
    const dispatch = (event: CollectionsEvent) => {
      const { state, loads } = reduce(kept.get(), event);
      // The state is stored before the loads start, so an answer meets the state that already
      // knows its request.
      kept.set(state);
      for (const load of loads) {
        void read(load).then((answer) => dispatch({ kind: 'answered', load, answer }));
      }
    };
    return { kept, dispatch };
  });

  useEffect(() => {
    const shown = getComponentName();
    // Tells of the screen that is in view at mount; the subscriptions tell of later ones.
    if (shown) dispatch({ kind: 'appeared', screen: shown });
    const stops = [
      screenAppeared.subscribe(({ componentName: screen }) =>
        dispatch({ kind: 'appeared', screen }),
      ),
      currentFavoritesScreenTab.subscribe((tab) => dispatch({ kind: 'tabChosen', tab })),
      signedOut.subscribe(() => dispatch({ kind: 'signedOut' })),
    ];
    return () => stops.forEach((stop) => stop());
  }, [dispatch]);

  const token = useToken();
  // Runs at mount too, after the effect above, so the screen is known before the token.
  useEffect(
    () => dispatch({ kind: 'tokenChanged', isSignedIn: Boolean(token) }),
    [dispatch, token],
  );

  return { collections: useObservable(kept), dispatch };
}

import { createContext, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { HasFeedType } from '@/analytics/enums';
import { homeScreenEvent } from '@/analytics/eventBuilders/home';
import { trackScreen } from '@/analytics/tracker';
import { observable } from '@/core/stores/observable';
import { useDidAppearEvent } from '@/navigation/screenLifecycle';

/** What the event "Home" tells of the blocks of For You; a fact is missing while its block is read. */
type HomeFacts = {
  hasAuctions?: boolean;
  feed?: HasFeedType;
  hasBids?: boolean;
  hasRecommendations?: boolean;
};

/** Each home has its own: the next one may be another client's. */
export const HomeFactsContext = createContext(observable<HomeFacts>({}));

/** For the block that knows the fact. */
export function useHomeFact<Name extends keyof HomeFacts>(name: Name, fact: HomeFacts[Name]): void {
  const facts = useContext(HomeFactsContext);
  useEffect(() => facts.set({ ...facts.get(), [name]: fact }), [facts, name, fact]);
}

/**
 * Sends "Home" once for each appearance of the screen, as soon as its blocks have loaded. Gives what
 * the screen provides around them.
 */
export function useTrackViewedHomeScreenEventEffect() {
  const [facts] = useState(() => observable<HomeFacts>({}));
  const appearedAt = useDidAppearEvent();
  const sentFor = useRef<number>(undefined);
  const send = useEffectEvent(() => {
    const { hasAuctions, feed, hasBids, hasRecommendations = false } = facts.get();
    if (appearedAt === undefined || appearedAt === sentFor.current) return;
    if (hasAuctions === undefined || feed === undefined || hasBids === undefined) return;
    sentFor.current = appearedAt;
    trackScreen(homeScreenEvent(hasAuctions, feed, hasBids, hasRecommendations));
  });
  useEffect(() => send(), [appearedAt]);
  useEffect(() => facts.subscribe(() => send()), [facts]);
  return facts;
}

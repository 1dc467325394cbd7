import { useEffect, useEffectEvent, useRef } from 'react';
import type { HasFeedType } from '@/analytics/enums';
import { homeScreenEvent } from '@/analytics/eventBuilders/home';
import { trackScreen } from '@/analytics/tracker';
import { observable } from '@/core/stores/observable';
import { useDidAppearEvent } from '@/navigation/screenLifecycle';

/** What the event "Home" tells of the blocks of For You; a fact is missing while its block loads. */
type HomeFacts = {
  hasAuctions?: boolean;
  feed?: HasFeedType;
  hasBids?: boolean;
  hasRecommendations?: boolean;
};

const facts = observable<HomeFacts>({});

/** For the block that knows the fact. */
export function useHomeFact<Name extends keyof HomeFacts>(name: Name, fact: HomeFacts[Name]): void {
  useEffect(() => facts.set({ ...facts.get(), [name]: fact }), [name, fact]);
}

/** Sends "Home" once for each appearance of the screen, as soon as its blocks have loaded. */
export function useHomeEvent(): void {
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
  useEffect(() => facts.subscribe(() => send()), []);
}

import { useEffect, useEffectEvent, useRef } from 'react';
import { viewedCollectionsScreenEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import type { FavoritesScreenTab } from '@/analytics/enums';
import { useFollowedTopics } from '@/following/follows';
import { useIsLoggedIn } from '@/session/auth';
import { useIsInView } from '@/ui/layers/pageInView';
import { countOf, isLoading, type Collections, type SavedList } from './collectionsState';

/**
 * Tells of each appearance of the screen, and of each tab that is shown meanwhile, once it is known
 * what the client has there, or as they leave.
 */
export function useViewedCollectionsScreenEventEffect(
  { tab, lists }: Collections,
  isVisitor: boolean,
): void {
  const isLoggedIn = useIsLoggedIn();
  const follows = useFollowedTopics();
  const isInView = useIsInView();
  const isSettled =
    isVisitor ||
    (isLoggedIn &&
      !isLoading(lists.Objects) &&
      !isLoading(lists.Auctions) &&
      (follows.isKnown || Boolean(follows.error)));

  const isTracked = useRef(false);
  const track = useEffectEvent((shown: FavoritesScreenTab) => {
    if (isTracked.current) return;
    isTracked.current = true;
    const has = (is: boolean) => isLoggedIn && is;
    const hasAny = ({ pages }: SavedList) => has((countOf(pages, 'all') ?? pages.items.length) > 0);
    trackEvent(
      viewedCollectionsScreenEvent(
        isLoggedIn,
        hasAny(lists.Objects),
        hasAny(lists.Auctions),
        has(follows.hasFollows),
        shown,
      ),
    );
  });
  useEffect(() => {
    if (!isInView) return undefined;
    isTracked.current = false;
    return () => track(tab);
  }, [isInView, tab]);
  useEffect(() => {
    if (isInView && isSettled) track(tab);
  }, [isInView, isSettled, tab]);
}

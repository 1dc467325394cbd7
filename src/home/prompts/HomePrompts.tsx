import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { wasSeen } from '@/core/seenScreens';
import { navToOnboarding } from '@/core/sharedFlags';
import { useObservable } from '@/core/stores/observable';
import { onboardingScreenSeen } from '@/core/storageKeys';
import { TAB_NAME } from '@/core/vocabulary/constants';
import { registerBottomTabPressedListener } from '@/navigation/commands';
import { useIsInView } from '@/ui/layers/pageInView';
import { mayAskForReview } from '../reviewConditions';
import { PreferredSpotlight, type SpotlightPlaces } from './PreferredSpotlight';
import { ReviewEngagementModal } from './ReviewEngagementModal';
import { useShowPreferredSpotlightModal } from './useShowPreferredSpotlightModal';

type HomePromptsProps = SpotlightPlaces & { isForYou: boolean };

/** What home shows or asks by itself, over For You: one thing at a time. */
export function HomePrompts({ isForYou, ...places }: HomePromptsProps) {
  const [prompt, setPrompt] = useState<'spotlight' | 'review'>();
  const open = (next: 'spotlight' | 'review') => setPrompt((current) => current ?? next);
  const isInView = useIsInView();
  // What opens over home meanwhile ends the spotlight: it has been seen.
  if (prompt === 'spotlight' && !isInView) setPrompt(undefined);

  const isShownAround = useObservable(navToOnboarding);
  const isSpotlightDue = useShowPreferredSpotlightModal() && isInView && isForYou && !isShownAround;
  useEffect(() => {
    if (!isSpotlightDue) return;
    let isStillDue = true;
    void wasSeen(onboardingScreenSeen).then((isSeen) => {
      if (isSeen && isStillDue) open('spotlight');
    });
    return () => {
      isStillDue = false;
    };
  }, [isSpotlightDue]);

  // The client is asked as they come to this page, never while they look at it.
  const mayReview = useRef(false);
  useEffect(
    () =>
      void mayAskForReview().then((may) => {
        mayReview.current ||= may;
      }),
    [isInView],
  );
  const offerReview = useEffectEvent(() => {
    if (isForYou && mayReview.current) open('review');
  });
  useEffect(() => offerReview(), [isForYou]);
  useEffect(
    () =>
      registerBottomTabPressedListener((tab) => {
        if (tab === TAB_NAME.HOME) offerReview();
      }),
    [],
  );

  const close = () => setPrompt(undefined);
  return (
    <>
      {prompt === 'spotlight' && <PreferredSpotlight {...places} onClose={close} />}
      <ReviewEngagementModal
        isVisible={prompt === 'review'}
        onClose={() => {
          mayReview.current = false;
          close();
        }}
      />
    </>
  );
}

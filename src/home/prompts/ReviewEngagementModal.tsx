import { useEffect, useRef, useState } from 'react';
import { Animated, Keyboard } from 'react-native';
import { ModalSteps as Step, ReviewEngagementInteractionType as Grade } from '@/analytics/enums';
import {
  reviewEngagementDislikedEvent,
  reviewEngagementGiveFeedbackEvent,
  reviewEngagementLikedEvent,
  reviewEngagementSkippedEvent,
  reviewEngagementViewedEvent,
  reviewEngagementWriteReviewEvent,
} from '@/analytics/eventBuilders/app';
import { trackEvent } from '@/analytics/tracker';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { appStoreReviewUrl, playStoreDownloadUrl } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { canOpenAddress, openAddress } from '@/platform/links';
import { BottomSheet, maxHeight } from '@/ui/layers/BottomSheet';
import { useAnimatedNumber, useNativeDriver } from '@/ui/layers/motion';
import { SheetPanel } from '@/ui/layers/SheetPanel';
import { useCloseOnce } from '@/ui/layers/useCloseOnce';
import { isAndroid, isIOS, isTablet } from '@/utils';
import { neverAskForReviewAgain, setReviewModalShowAgain } from '../reviewConditions';
import { FeedbackStep } from './FeedbackStep';
import { FeedbackRecievedStep, GradeExperienceStep, ProposalStep } from './reviewSteps';

/** How much of the sheet each step shows on a phone. */
const heights: Record<Step, number> = {
  [Step.GradeExperienceStep]: isAndroid ? 350 : 380,
  [Step.PositiveExperienceStep]: isAndroid ? 330 : 360,
  [Step.NegativeExperienceStep]: isAndroid ? 330 : 360,
  // The keyboard covers the lower half.
  [Step.FeedbackStep]: maxHeight,
  [Step.FeedbackRecievedStep]: maxHeight,
};

async function openStore(): Promise<void> {
  const url = isIOS ? appStoreReviewUrl : playStoreDownloadUrl;
  try {
    if (await canOpenAddress(url)) await openAddress(url);
  } catch (error) {
    logException({
      error,
      errorMessage: `Failed to open URL ${url}`,
      metadata: { level: Severity.Error, tags: { section: Section.Review_Engagment } },
    });
  }
}

type ReviewEngagementModalProps = { isVisible: boolean; onClose: () => void };

/** Asks how the client likes the app: who does is led to its store, who doesn't may say why. */
export function ReviewEngagementModal({ isVisible, onClose }: ReviewEngagementModalProps) {
  const [step, setStep] = useState<Step>(Step.GradeExperienceStep);
  const [grade, setGrade] = useState<Grade>(Grade.POSITIVE);
  const [wasVisible, setWasVisible] = useState(isVisible);
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible);
    if (isVisible) setStep(Step.GradeExperienceStep);
  }
  useEffect(() => {
    if (isVisible) trackEvent(reviewEngagementViewedEvent());
  }, [isVisible]);

  const opacity = useAnimatedNumber(1);
  const isTurning = useRef(false);
  const fade = (toValue: number, then?: () => void) =>
    Animated.timing(opacity, { toValue, duration: 300, useNativeDriver }).start(then);
  const turnTo = (next: Step) => {
    isTurning.current = true;
    fade(0, () => {
      isTurning.current = false;
      setStep(next);
      fade(1);
    });
  };

  const close = useCloseOnce(isVisible, () => {
    if (step !== Step.FeedbackRecievedStep) trackEvent(reviewEngagementSkippedEvent(grade, step));
    if (step === Step.GradeExperienceStep && !isTurning.current) {
      setReviewModalShowAgain().catch(() => undefined);
    }
    Keyboard.dismiss();
    onClose();
  });
  const rate = (chosen: Grade) => {
    if (isTurning.current) return;
    const isHappy = chosen === Grade.POSITIVE;
    trackEvent(isHappy ? reviewEngagementLikedEvent() : reviewEngagementDislikedEvent(chosen));
    neverAskForReviewAgain();
    setGrade(chosen);
    turnTo(isHappy ? Step.PositiveExperienceStep : Step.NegativeExperienceStep);
  };

  const steps = {
    [Step.GradeExperienceStep]: () => <GradeExperienceStep onRate={rate} onClose={close} />,
    [Step.PositiveExperienceStep]: () => (
      <ProposalStep
        title={StringConstants.leaveUsReview()}
        label={StringConstants.writeReview()}
        onPress={() => {
          trackEvent(reviewEngagementWriteReviewEvent());
          onClose();
          setTimeout(() => void openStore(), 300);
        }}
        onClose={close}
      />
    ),
    [Step.NegativeExperienceStep]: () => (
      <ProposalStep
        title={StringConstants.weAreSorryToHear()}
        label={StringConstants.giveFeedback()}
        onPress={() => {
          trackEvent(reviewEngagementGiveFeedbackEvent(grade));
          turnTo(Step.FeedbackStep);
        }}
        onClose={close}
      />
    ),
    [Step.FeedbackStep]: () => (
      <FeedbackStep
        grade={grade}
        onSubmit={() => turnTo(Step.FeedbackRecievedStep)}
        onClose={close}
      />
    ),
    [Step.FeedbackRecievedStep]: () => <FeedbackRecievedStep onClose={close} />,
  };

  const height = heights[step];
  return (
    <BottomSheet
      isModalOpen={isVisible}
      onClose={close}
      snapPoint={height}
      renderContent={() => (
        <SheetPanel
          testID="ReviewEngagementModal"
          style={!isTablet && height === maxHeight && { minHeight: maxHeight }}
        >
          <Animated.View style={{ opacity }}>{steps[step]()}</Animated.View>
        </SheetPanel>
      )}
    />
  );
}

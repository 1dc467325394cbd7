import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  NotificationsPromoScreenTypes,
  OnboardingInteractionType as Interaction,
} from '@/analytics/enums';
import { mainOnboardingInteractionEvent } from '@/analytics/eventBuilders/onboarding';
import { trackEvent } from '@/analytics/tracker';
import { ColorPalette } from '@/core/colors';
import { Section } from '@/core/errors/errorReporting';
import * as AppEnvironment from '@/core/settings/environment';
import { navToOnboarding } from '@/core/sharedFlags';
import { TopicList } from '@/following/TopicList';
import { navigateToOnboardingNotificationsSetup } from '@/navigation/layouts';
import { surfaceChanged } from '@/platform/secondPress';
import { useAnimatedNumber } from '@/ui/layers/motion';
import { useBackStep } from '@/ui/layers/useBackStep';
import { Pager } from '@/ui/Pager';
import { BOTTOM_HEADER_HEIGHT } from '@/ui/tabs/measures';
import { useTabAnimation } from '@/ui/tabs/useTabAnimation';
import { useIsNotificationsTurnedOn } from '../notifications/useIsNotificationsTurnedOn';
import { useTopicCards } from './OnboardingBigTopic';
import { headerHeight, OnboardingFlowHeader } from './OnboardingFlowHeader';
import { onboardingPages, searchMotion } from './onboardingPages';
import { OnboardingPaginator } from './OnboardingPaginator';

/** A new client follows what they care about: as much as they like, or nothing. */
export function OnboardingFlowScreen() {
  const [index, setIndex] = useState(0);
  const [text, setText] = useState('');
  const position = useAnimatedNumber(0);
  const animation = useTabAnimation();
  const cards = useTopicCards();
  const { top } = useSafeAreaInsets();
  const { isNotificationsTurnedOn } = useIsNotificationsTurnedOn();
  const current = onboardingPages[index]!;

  useEffect(() => navToOnboarding.set(false), []);

  const track = (interaction: Interaction) =>
    trackEvent(mainOnboardingInteractionEvent(interaction, current.page));
  const swipe = (next: number) => {
    track(next > index ? Interaction.SWIPE_FORWARD : Interaction.SWIPE_BACK);
    setIndex(next);
  };
  const leave = (source: NotificationsPromoScreenTypes) =>
    void navigateToOnboardingNotificationsSetup({ isNotificationsTurnedOn, source });
  const turn = (interaction: Interaction, next: number) => {
    track(interaction);
    if (next === onboardingPages.length) return leave(NotificationsPromoScreenTypes.NEXT);
    setText('');
    setIndex(next);
    surfaceChanged();
  };
  const turnBack = () => turn(Interaction.BACK, index - 1);
  useBackStep(index > 0, turnBack);

  return (
    <View testID="OnboardingFlowComponent" style={styles.screen}>
      <OnboardingFlowHeader
        page={current}
        text={text}
        onSearch={setText}
        animation={animation}
        track={track}
        onSkip={() => {
          track(Interaction.SKIP);
          leave(NotificationsPromoScreenTypes.SKIP);
        }}
      />
      <OnboardingPaginator
        position={position}
        onBack={index > 0 ? turnBack : undefined}
        onNext={() => turn(Interaction.NEXT, index + 1)}
      />
      <Pager
        page={index}
        position={position}
        isLocked={text !== ''}
        onSwipe={swipe}
        words={`${current.title()}. ${current.description()}`}
      >
        {onboardingPages.map(({ page, topicTypes, source, motion }) => {
          const list = {
            topicTypes,
            place: { source, section: Section.Onboarding },
            top: top + headerHeight,
            bottom: BOTTOM_HEADER_HEIGHT,
          };
          return text && page === current.page ? (
            <TopicList
              key={page}
              {...list}
              indexName={AppEnvironment.getAlgoliaFollowableTopicsTitleNewApp()}
              text={text}
              scrollAnim={animation[searchMotion.scroll]}
            />
          ) : (
            <TopicList
              key={`${page} ${cards.columns}`}
              {...list}
              indexName={AppEnvironment.getAlgoliaOnboardingTopicsIndexNewApp()}
              hitsPerPage={20}
              cards={cards}
              scrollAnim={animation[motion.scroll]}
            />
          );
        })}
      </Pager>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: ColorPalette.white } });

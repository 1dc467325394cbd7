import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BoomerangInteractionType as Interaction } from '@/analytics/enums';
import {
  boomerangInteractionEvent,
  boomerangViewedEvent,
} from '@/analytics/eventBuilders/onboarding';
import { trackEvent } from '@/analytics/tracker';
import { rememberSeen } from '@/core/seenScreens';
import { boomerangScreenSeenKey } from '@/core/storageKeys';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { useAnimatedNumber } from '@/ui/layers/motion';
import { useBackStep } from '@/ui/layers/useBackStep';
import { Pager } from '@/ui/Pager';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { FullPhoto } from './FullPhoto';
import { Paginator } from './Paginator';
import { fadeTime, type Slide } from './slides';

const track = (type: Interaction, page: number) =>
  trackEvent(boomerangInteractionEvent(type, page));

/** Pages through the slides; whoever finishes or skips them never sees them again. */
export function IntroSlides({
  slides,
  onFinish,
}: {
  slides: readonly Slide[];
  onFinish: () => void;
}) {
  const insets = useSafeAreaInsets();
  const position = useAnimatedNumber(0);
  const [index, setIndex] = useState(0);
  // On a slow line the other photos would hold up the one that is looked at, and its words.
  const [isFirstSeen, setFirstSeen] = useState(false);
  const isFinished = useRef(false);
  const isLast = index === slides.length - 1;
  const current = slides[index]!;

  useEffect(() => trackEvent(boomerangViewedEvent(index)), [index]);

  const swipe = (page: number) => {
    track(page > index ? Interaction.SWIPE_FORWARD : Interaction.SWIPE_BACK, index);
    setIndex(page);
  };
  useBackStep(index > 0, () => swipe(index - 1));

  const turn = () => {
    track(Interaction.NEXT, index);
    setIndex(index + 1);
  };

  const finish = () => {
    if (isFinished.current) return;
    isFinished.current = true;
    track(isLast ? Interaction.FINISH : Interaction.SKIP, index);
    rememberSeen(boomerangScreenSeenKey);
    onFinish();
  };

  return (
    <View style={styles.screen} testID="BoomerangScreenComponent">
      <Pager
        page={index}
        onSwipe={swipe}
        position={position}
        holdsTexts
        words={`${current.headline()}. ${current.tagline()}`}
      >
        {slides.map((slide, place) => (
          <FullPhoto
            key={slide.id}
            source={slide.image}
            wideSource={slide.wideImage}
            isWaiting={place > index && !isFirstSeen}
            onLoad={() => setTimeout(() => setFirstSeen(true), fadeTime)}
          >
            <View style={styles.text}>
              <AppText
                role="heading"
                font="BentonSansBold"
                size={28}
                color={color.white}
                style={styles.headline}
              >
                {slide.headline()}
              </AppText>
              <AppText size={16} color={color.white} style={styles.tagline}>
                {slide.tagline()}
              </AppText>
            </View>
          </FullPhoto>
        ))}
      </Pager>
      {isLast ? null : (
        <Touchable
          hitSlop={12}
          touchLabel={StringConstants.skipButton()}
          style={[styles.skip, { top: insets.top }]}
          onPress={finish}
        >
          <AppText size={16} color={color.white}>
            {StringConstants.skipButton()}
          </AppText>
        </Touchable>
      )}
      <View style={styles.paginator}>
        <Paginator
          position={position}
          currentIndex={index}
          length={slides.length}
          scrollTo={turn}
          onFinishButtonPress={finish}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.black },
  text: { position: 'absolute', left: 24, right: 24, bottom: 160 },
  headline: { lineHeight: 38, marginBottom: 16 },
  tagline: { lineHeight: 22 },
  skip: { position: 'absolute', right: 24, height: 46, justifyContent: 'center' },
  paginator: { position: 'absolute', left: 0, right: 0, bottom: 34 },
});

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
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
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { FullPhoto } from './FullPhoto';
import { Paginator } from './Paginator';
import type { Slide } from './slides';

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
  const { width } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const pager = useRef<ScrollView>(null);
  const scrollX = useAnimatedNumber(0);
  const [index, setIndex] = useState(0);
  // A page turned by the button is no swipe.
  const isTurning = useRef(false);
  const isFinished = useRef(false);
  const isLast = index === slides.length - 1;

  useEffect(() => {
    trackEvent(boomerangViewedEvent(index));
    isTurning.current = false;
  }, [index]);

  const keepPage = useEffectEvent(() =>
    pager.current?.scrollTo({ x: width * index, animated: false }),
  );
  useEffect(() => {
    // The pages need a moment to take their new width.
    const timer = setTimeout(() => keepPage(), 50);
    return () => clearTimeout(timer);
  }, [width]);

  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    scrollX.setValue(x);
    const page = Math.round(x / width);
    if (page === index) return;
    if (!isTurning.current)
      track(page > index ? Interaction.SWIPE_FORWARD : Interaction.SWIPE_BACK, index);
    setIndex(page);
  };

  const turn = () => {
    track(Interaction.NEXT, index);
    isTurning.current = true;
    pager.current?.scrollTo({ x: width * (index + 1), animated: true });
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
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={scrolled}
      >
        {slides.map((slide) => (
          <FullPhoto key={slide.id} source={slide.image} wideSource={slide.wideImage}>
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
      </ScrollView>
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
          scrollX={scrollX}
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

import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AuctionRoomStrings } from '@/localisation/stringConstants';
import { announce } from '@/platform/accessibility';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { ZIndex } from '@/ui/zIndex';
import { systemStrip } from './barStyles';

const slide = { duration: 250, easing: Easing.linear };
const timeToRead = 2000;

export type BidError = 'justMissed' | 'notProcessed';

const heights: Record<BidError, number> = { justMissed: 136, notProcessed: 40 };

export const bidErrorText = (error: BidError): string =>
  error === 'justMissed'
    ? AuctionRoomStrings.youJustMissedTheCurrentBid()
    : AuctionRoomStrings.weCouldNotProcessYourBid();

type BidErrorBoxProps = {
  error: BidError;
  /** How high the bar is, or what covers it: on that the small box stands. */
  footHeight: number;
  onGone: () => void;
};

/** Slides in at the bar, can be read for two seconds and slides out; a tap sends it away sooner. */
export function BidErrorBox({ error, footHeight, onGone }: BidErrorBoxProps) {
  const isLarge = error === 'justMissed';
  const strip = isLarge || footHeight > 0 ? 0 : systemStrip;
  const height = heights[error] + strip;
  const shown = useSharedValue(0);
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: height * (1 - shown.get()) }],
  }));

  const out = () =>
    shown.set(
      withTiming(0, slide, (finished) => {
        if (finished) scheduleOnRN(onGone);
      }),
    );
  const message = bidErrorText(error);
  const come = useEffectEvent(() => {
    announce(message);
    shown.set(withTiming(1, slide));
  });
  const go = useEffectEvent(out);
  useEffect(() => {
    come();
    // A timer, not an animation's delay: who asks for less motion has as long to read.
    const timer = setTimeout(() => go(), slide.duration + timeToRead);
    return () => clearTimeout(timer);
  }, []);

  return (
    <Animated.View
      style={[
        styles.box,
        isLarge ? styles.overBar : [styles.behindBar, { bottom: footHeight }],
        { height, paddingBottom: strip },
        sliding,
      ]}
    >
      <Touchable style={[styles.content, isLarge ? styles.large : styles.small]} onPress={out}>
        <AppText font="BentonSansBold" color={color.white}>
          {message}
        </AppText>
        {isLarge ? (
          <View style={styles.close}>
            <Image source={ImageTable.closeError} />
          </View>
        ) : null}
      </Touchable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { position: 'absolute', width: '100%' },
  behindBar: { zIndex: ZIndex.FirstBelow, backgroundColor: color.strawberryFour },
  overBar: {
    bottom: 0,
    zIndex: ZIndex.FirstAbove,
    backgroundColor: color.transparentStrawberryFour,
  },
  content: { flex: 1, alignItems: 'center' },
  small: { justifyContent: 'center' },
  large: { paddingTop: 16, gap: 16 },
  close: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.strawberryThree,
  },
});

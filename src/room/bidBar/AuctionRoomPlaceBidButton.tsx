import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { textsOf } from '@/localisation/translations';
import { useAssistedPress } from '@/platform/assistedPress';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { heldByFinger } from '@/ui/swiping';
import { color, forcedEdge } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { toCapitals } from '@/utils';
import { barButtonStyles } from './barStyles';
import { FingerHold } from './FingerHold';
import type { LiveBid } from './useLiveBid';

const { pressAndHold_string } = textsOf('AuctionRoomPlaceBidButton');
const { width, height } = barButtonStyles.box;

/** How full of green the button is, and how far its label has made way for the check mark. */
type ButtonMotion = { fill: SharedValue<number>; label: SharedValue<number> };

const linear = { duration: 350, easing: Easing.linear };
/** Full exactly when the hold is over. */
const filling = { duration: 200, easing: Easing.bezier(0.8, 0, 0.84, 0.9) };

const animations: Record<LiveBid['phase'], (motion: ButtonMotion) => void> = {
  idle({ fill, label }) {
    fill.set(withTiming(0, { duration: 150 }));
    label.set(withTiming(0, linear));
  },
  held: ({ fill }) => fill.set(withDelay(100, withTiming(1, filling))),
  // As the hold has left it, until the house or the room has spoken. A screen reader holds nothing.
  sent: ({ fill }) => fill.set(withTiming(1, { duration: 150 })),
  withYou({ fill, label }) {
    fill.set(withTiming(1, { duration: 300 }));
    label.set(withTiming(1, linear));
  },
};

type AuctionRoomPlaceBidButtonProps = {
  bid: LiveBid;
  motion: ButtonMotion;
  /** What the bar says beside the button, for those who don't see it. */
  offer: string;
  /** What covers the button says, which then offers nothing. Keys and screen readers would reach it. */
  cover?: string;
  isAbsenteeBid: boolean;
  bidCapReached: boolean;
};

/** Bids when it is held, so that no slip of a finger costs money. */
export function AuctionRoomPlaceBidButton({
  bid,
  motion,
  offer,
  cover,
  isAbsenteeBid,
  bidCapReached,
}: AuctionRoomPlaceBidButtonProps) {
  const { phase } = bid;
  const { fill, label } = motion;
  const pressed = useSharedValue(0);
  const isDisabled = bidCapReached || bid.amount === undefined;

  useEffect(() => animations[phase]({ fill, label }), [phase, fill, label]);

  const scaled = useAnimatedStyle(() => ({ transform: [{ scale: 1 - 0.03 * pressed.get() }] }));
  const filled = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(fill.get(), [0, 1], [-width, 0]) }],
  }));
  const turned = useAnimatedStyle(() => ({
    transform: [{ translateY: -height * label.get() }],
  }));

  const isShut = bidCapReached || isAbsenteeBid || cover !== undefined;
  const open = isShut ? { ...bid, onOffer: undefined } : bid;
  const { onOffer } = open;
  const isFree = phase === 'idle' && onOffer !== undefined;
  const bidAtOnce = (amount: number) => {
    bid.take(amount);
    bid.confirm();
    bid.letGo();
  };
  const assisted = useAssistedPress(cover ?? offer, isFree ? () => bidAtOnce(onOffer) : undefined);

  const title = (
    <AppText font="BentonSansBold" color={color.white}>
      {toCapitals(pressAndHold_string())}
    </AppText>
  );

  return (
    <Animated.View
      style={[
        barButtonStyles.box,
        { backgroundColor: isDisabled ? color.navy30 : color.navyBlue },
        scaled,
      ]}
    >
      <Animated.View style={[styles.layer, styles.fill, filled]} />
      {isAbsenteeBid ? (
        <View style={[styles.layer, styles.face, styles.absentee]}>{title}</View>
      ) : (
        <FingerHold bid={open} pressed={pressed}>
          <Touchable
            testID="AuctionRoomPlaceBidButton"
            {...assisted}
            accessibilityLabel={
              cover ?? (phase === 'withYou' ? offer : `${pressAndHold_string()}, ${offer}`)
            }
            // A browser takes the focus from a button that is disabled, and with it the next bid.
            accessibilityState={{ disabled: !isFree }}
            disabled={isDisabled}
            style={[styles.layer, styles.focusInside, heldByFinger]}
            pressedStyle={styles.pressed}
          >
            <Animated.View style={turned}>
              <View style={styles.face}>{title}</View>
              <View style={styles.face}>
                <Image source={ImageTable.whiteCheckmark} style={styles.checkMark} />
              </View>
            </Animated.View>
          </Touchable>
        </FingerHold>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', userSelect: 'none' },
  focusInside: { outlineOffset: -2 },
  fill: { backgroundColor: color.peaGreen },
  absentee: { backgroundColor: color.navy30 },
  face: { ...forcedEdge, height, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.9 },
  checkMark: { width: 24, height: 18 },
});

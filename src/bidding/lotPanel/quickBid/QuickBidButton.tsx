/*
 * Draws the button that bids when it is pulled across the panel. Touches, arrow keys and assisted
 * presses are all turned into the same calls on the slide: take, then moveTo or step, then letGo.
 * The slide, which the panel owns, holds the position, the amount and whether a bid is under way,
 * and this code draws from that. The dashed goal and the trail of arrows are there just while the
 * slide is on.
 */
import { Platform, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { StringConstants } from '@/localisation/stringConstants';
import { useAssistedPress } from '@/platform/assistedPress';
import { spoken } from '@/platform/spokenAmounts';
import { AppText } from '@/ui/AppText';
import { ChevronRightIcon } from '@/ui/icons';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
import { heldByFinger } from '@/ui/swiping';
import { color, colorToText } from '@/ui/theme';
import { useHand } from '@/ui/useHand';
import { useInSight } from '@/ui/useInSight';
import { useIsWide } from '@/ui/useSideSpacing';
import { formatAmount } from '@/utils';
import type { useSlide } from './useSlide';

type QuickBidButtonProps = {
  slide: ReturnType<typeof useSlide>;
  currency: string;
  /** Of the way, with the button. */
  width: number;
};

/** A button that bids when it is pulled all the way to the right. */
export function QuickBidButton({ slide, currency, width }: QuickBidButtonProps) {
  const { x, isSliding, isAtEnd, isPlacing, take, moveTo, step, letGo } = slide;
  // The panel takes this same width off its own to get the length of the way. Were the two to
  // differ, the button would stop short of the goal or run past it.
  const buttonWidth = useQuickBidWidth();
  const amountAt = useInSight(slide.amount);
  const hand = useHand({
    keys: ['ArrowRight', 'ArrowLeft'],
    // The amount goes by the time of the touch, since the price may change just as the finger
    // comes down.
    onTake: (event) => take(amountAt(event.time), event.x),
    onMove(event) {
      // Keys carry no place, so they move by steps, of which ten make a whole slide. With two keys
      // listened to, whatever isn't the right arrow is the left one.
      if (event.key) step(event.key === 'ArrowRight' ? 1 : -1, amountAt(event.time));
      else moveTo(event.x);
    },
    // A hold that ends without a time was broken off, and then no bid is placed.
    onLetGo: (time) => void letGo(time === undefined),
  });
  // The trail and the button share this style, so they move as one.
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));

  const bid = StringConstants.currencyAmount({ bid: formatAmount(slide.amount), currency });
  const label = `${StringConstants.quickBid()} ${bid}`;
  // Plays a whole slide in one go. Infinity lies beyond the end of a way of any width, and letGo
  // without an argument counts as a proper release, so this press does bid.
  const assisted = useAssistedPress(label, () => {
    take(slide.amount);
    moveTo(Infinity);
    void letGo();
  });

  // The right edge of the trail lies under the middle of the button: with a width of 300 and a
  // button of 124, left is 62 - 300 = -238, and the edge is at 62. Pulled by 176 to the end, it is
  // at 238, the middle of the goal.
  return (
    <>
      {isSliding && (
        <>
          <View
            style={[
              styles.goal,
              { width: buttonWidth, borderColor: isAtEnd ? color.black : colorToText('WarmGrey') },
            ]}
          />
          <Animated.View style={[styles.trail, { left: buttonWidth / 2 - width, width }, moved]}>
            <Arrows width={width} travel={isPlacing ? buttonWidth / 2 : 0} />
          </Animated.View>
        </>
      )}
      <Animated.View
        testID="quick-bid"
        aria-label={spoken(label)}
        aria-busy={isPlacing}
        {...(Platform.OS === 'web' ? slider(isAtEnd) : button)}
        {...hand}
        {...assisted}
        style={[styles.button, { width: buttonWidth }, heldByFinger, appearing, moved]}
      >
        <Animated.View style={[styles.texts, { width: buttonWidth - besideTexts }, fadingIn]}>
          <AppText size={12} font="BentonSansMedium" color={color.darkTan} style={styles.title}>
            {StringConstants.quickBid()}
          </AppText>
          <AppText size={10} font="BentonSansMedium" color={color.darkTan} style={styles.amount}>
            {bid.toUpperCase()}
          </AppText>
        </Animated.View>
        <ChevronRightIcon color={color.darkTan} width={16} height={18} />
        {isPlacing && (
          <View style={styles.cover}>
            <QuorlensActivityIndicator size="small" color={color.darkTan} />
          </View>
        )}
      </Animated.View>
    </>
  );
}

/**
 * Used on phones; the web gets a slider that can take the focus and tells just two values, 0 and 1
 * at the end.
 */
const button = { accessible: true, role: 'button' } as const;

/** Holding the right arrow key pulls the button; letting the key go lets the button go. */
const slider = (isAtEnd: boolean) => ({
  role: 'slider' as const,
  'aria-valuemin': 0,
  'aria-valuemax': 1,
  'aria-valuenow': isAtEnd ? 1 : 0,
  tabIndex: 0 as const,
});

/**
 * Rounds up so that the arrows fill the whole trail: 310 takes 16 arrows of 20. They stream just
 * while travel is above 0, that is while a bid is being placed.
 */
const Arrows = ({ width, travel }: { width: number; travel: number }) => (
  <Animated.View style={[styles.arrows, travel > 0 && streamingBy(travel)]}>
    {Array.from({ length: Math.ceil(width / arrowWidth) }, (_, index) => (
      <ChevronRightIcon key={index} color={color.darkTan} width={arrowWidth} height={24} />
    ))}
  </Animated.View>
);

const QUICKBID_BUTTON_SIZE = { width: { narrow: 124, wide: 160 }, height: 48 };
const { height } = QUICKBID_BUTTON_SIZE;
export const useQuickBidWidth = () => QUICKBID_BUTTON_SIZE.width[useIsWide() ? 'wide' : 'narrow'];
/** The borders, the space within them and the chevron. */
const besideTexts = 2 + 8 + 5 + 16;
const arrowWidth = 20;

/** Grows out of the left edge, after the price has had its moment. */
const growing = {
  animationDuration: 300,
  animationDelay: 500,
  animationFillMode: 'backwards',
  animationTimingFunction: 'linear',
} as const;
/**
 * There is no end frame, so the button grows to whatever its own style says. Filling backwards
 * keeps it at no width during the delay of 500 ms; without that it would stand there in full and
 * then vanish.
 */
const appearing = {
  ...growing,
  animationName: { from: { width: 0, opacity: 0, marginRight: 0, borderWidth: 0 } },
} as const;
/** The texts come with its last points, when there is room for them. */
const fadingIn = {
  ...growing,
  animationName: { from: { opacity: 0 }, '96%': { opacity: 0 } },
} as const;

/**
 * Runs from 0 to the given distance in two seconds and starts again from 0. For a button of 124
 * that is 62 points a round.
 */
const streamingBy = (translateX: number) =>
  ({
    animationName: {
      from: { transform: [{ translateX: 0 }] },
      to: { transform: [{ translateX }] },
    },
    animationDuration: 2000,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  }) as const;

/**
 * The borders and paddings of the button are counted in besideTexts: 2 + 8 + 5 and the chevron's
 * 16 make 31, which leaves 93 for the texts of a button of 124. Change them together.
 */
const styles = StyleSheet.create({
  goal: {
    position: 'absolute',
    right: 0,
    height,
    borderRadius: 4,
    borderWidth: 1,
    borderStyle: 'dashed',
  },
  trail: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center', overflow: 'hidden' },
  arrows: { flexDirection: 'row' },
  button: {
    height,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginRight: 16,
    paddingLeft: 8,
    paddingRight: 5,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: color.darkTan,
    backgroundColor: color.white,
    overflow: 'hidden',
    userSelect: 'none',
    cursor: 'pointer',
  },
  texts: { gap: 2 },
  // There is room for a title of two lines.
  title: { lineHeight: 13 },
  amount: { lineHeight: 12 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: color.white },
});

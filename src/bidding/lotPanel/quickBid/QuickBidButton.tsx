import { useEffect, useEffectEvent } from 'react';
import { Platform, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { StringConstants } from '@/localisation/stringConstants';
import { useAssistedPress } from '@/platform/assistedPress';
import { pressTime } from '@/platform/pressTime';
import { spoken } from '@/platform/spokenAmounts';
import { AppText } from '@/ui/AppText';
import { ChevronRightIcon } from '@/ui/icons';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
import { heldByFinger } from '@/ui/swiping';
import { color, colorToText } from '@/ui/theme';
import { useFinger } from '@/ui/useFinger';
import { useInSight } from '@/ui/useInSight';
import { useIsWide } from '@/ui/useSideSpacing';
import { formatAmount } from '@/utils';
import type { useSlide } from './useSlide';

type Slide = ReturnType<typeof useSlide>;
/** What the button has shown at a moment. */
type AmountAt = ReturnType<typeof useInSight<number>>;

type QuickBidButtonProps = {
  slide: Slide;
  currency: string;
  /** Of the way, with the button. */
  width: number;
};

/** A button that bids when it is pulled all the way to the right. */
export function QuickBidButton({ slide, currency, width }: QuickBidButtonProps) {
  const { x, isSliding, isAtEnd, isPlacing, take, moveTo, letGo } = slide;
  const buttonWidth = useQuickBidWidth();
  const amountAt = useInSight(slide.amount);
  const finger = useFingerOn(slide, amountAt);
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));

  const bid = StringConstants.currencyAmount({ bid: formatAmount(slide.amount), currency });
  const label = `${StringConstants.quickBid()} ${bid}`;
  const assisted = useAssistedPress(label, () => {
    take(slide.amount);
    moveTo(Infinity);
    void letGo();
  });

  // Nobody hears the finger any more that was on a button when it went.
  const drop = useEffectEvent(() => void letGo(true));
  useEffect(() => () => drop(), []);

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
        {...finger}
        {...(Platform.OS === 'web' ? keysOf(slide, amountAt) : button)}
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

const button = { accessible: true, role: 'button' } as const;

/** Finger or mouse, wherever it goes once it has hold of the button. */
function useFingerOn({ take, moveTo, letGo }: Slide, amountAt: AmountAt) {
  const finger = useFinger();
  return {
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    onResponderGrant: (event: GestureResponderEvent) => {
      if (finger.begin(event)) take(amountAt(pressTime(event)), event.nativeEvent.pageX);
      // Android would else scroll the page once the finger strays up or down, and end the slide.
      return true;
    },
    onResponderMove: (event: GestureResponderEvent) => {
      const touch = finger.touchIn(event);
      if (touch) moveTo(touch.pageX);
    },
    onResponderRelease: (event: GestureResponderEvent) => {
      const touch = finger.touchIn(event);
      if (touch) moveTo(touch.pageX);
      void letGo(!touch);
    },
    onResponderTerminate: () => void letGo(true),
  };
}

/** Holding the right arrow key pulls the button; letting the key go lets the button go. */
const keysOf = ({ isAtEnd, step, letGo }: Slide, amountAt: AmountAt) => ({
  role: 'slider' as const,
  'aria-valuemin': 0,
  'aria-valuemax': 1,
  'aria-valuenow': isAtEnd ? 1 : 0,
  tabIndex: 0 as const,
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== 'ArrowRight' && event.key !== 'ArrowLeft') return;
    event.preventDefault();
    step(event.key === 'ArrowRight' ? 1 : -1, amountAt(event.timeStamp));
  },
  onKeyUp: () => void letGo(),
  onBlur: () => void letGo(true),
});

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
const appearing = {
  ...growing,
  animationName: { from: { width: 0, opacity: 0, marginRight: 0, borderWidth: 0 } },
} as const;
/** The texts come with its last points, when there is room for them. */
const fadingIn = {
  ...growing,
  animationName: { from: { opacity: 0 }, '96%': { opacity: 0 } },
} as const;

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

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { color } from '@/ui/theme';
import { isTablet } from '@/utils';

const height = isTablet ? 40 : 33;

/** What stands under the bar glides with it. */
const opening = {
  transitionProperty: 'height',
  transitionDuration: 250,
  transitionTimingFunction: 'ease-in-out',
} as const;
const appearing = { animationName: { from: { opacity: 0 } }, animationDuration: 500 } as const;
const rising = {
  animationName: { from: { transform: [{ translateY: 33 }] } },
  animationDuration: 500,
} as const;

type AuctionTimerBarProps = { isShown: boolean; children: ReactNode };

/** Keeps a sale's timer in sight once its head has scrolled away. */
export const AuctionTimerBar = ({ isShown, children }: AuctionTimerBarProps) => (
  <Animated.View style={[styles.bar, opening, { height: isShown ? height : 0 }]}>
    {isShown && (
      <Animated.View style={[styles.timer, appearing]}>
        <Animated.View style={rising}>
          <View>{children}</View>
        </Animated.View>
      </Animated.View>
    )}
  </Animated.View>
);

const styles = StyleSheet.create({
  bar: { zIndex: 1, overflow: 'hidden', backgroundColor: color.white },
  timer: {
    height,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: color.lightGray,
  },
});

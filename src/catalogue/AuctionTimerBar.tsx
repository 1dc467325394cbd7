import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { isTablet } from '@/core/devices';
import { color } from '@/ui/theme';

const appearing = { animationName: { from: { opacity: 0 } }, animationDuration: 500 } as const;
const rising = {
  animationName: { from: { transform: [{ translateY: 33 }] } },
  animationDuration: 500,
} as const;

/** Keeps a sale's timer in sight once its head has scrolled away. */
export const AuctionTimerBar = ({ children }: { children: ReactNode }) => (
  <Animated.View style={[styles.bar, appearing]}>
    <Animated.View style={rising}>
      <View>{children}</View>
    </Animated.View>
  </Animated.View>
);

const styles = StyleSheet.create({
  bar: {
    zIndex: 1,
    height: isTablet ? 40 : 33,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderBottomWidth: 1,
    borderBottomColor: color.lightGray,
    backgroundColor: color.white,
  },
});

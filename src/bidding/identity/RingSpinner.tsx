/*
 * Draws a grey ring with a quarter left open, in a 120-point square that a shared motion style
 * turns.
 */
import Animated from 'react-native-reanimated';
import { Circle, Svg } from '@/platform/svg';
import { turning } from '@/ui/layers/motion';
import { color } from '@/ui/theme';

const turn = turning(2000);

const radius = 35;
/**
 * About 55 of a circumference of 220. The 2 added to the gap keep a second dash from starting at
 * the seam.
 */
const quarter = (2 * Math.PI * radius) / 4;

/** Three quarters of a ring, turning. */
export const RingSpinner = () => (
  <Animated.View style={[{ width: 120, height: 120 }, turn]}>
    <Svg width={120} height={120} viewBox="0 0 100 100">
      <Circle
        cx={50}
        cy={50}
        r={radius}
        fill="none"
        stroke={color.grey70}
        strokeWidth={10}
        strokeDasharray={[3 * quarter, quarter + 2]}
      />
    </Svg>
  </Animated.View>
);

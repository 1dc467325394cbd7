import Animated from 'react-native-reanimated';

/** A view that moves as its style says: `animationName` with keyframes, `animationDuration` and so on. */
export const MovingView = Animated.View;

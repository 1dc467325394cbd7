import type { ViewStyle } from 'react-native';

/** For what a finger slides or holds: a browser would scroll by it, or step back. */
export const heldByFinger = { touchAction: 'none' } as ViewStyle;

/** For what scrolls sideways: a browser steps back when it is pulled beyond its first page. */
export const endsAtEdges = { overscrollBehaviorX: 'contain' } as ViewStyle;

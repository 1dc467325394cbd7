import type { RefObject } from 'react';
import type { View } from 'react-native';

/** On phones, what lies beside the screen cannot be reached. */
export function useInert(_view: RefObject<View | null>, _isInert: boolean): void {}

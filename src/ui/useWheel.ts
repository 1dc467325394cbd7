import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A turn of the wheel over a view, seen from the view's middle. */
export type WheelTurn = { x: number; y: number; distance: number };

/** Phones have no wheel. A turn for which `onTurn` has no use is left to what scrolls. */
export function useWheel(
  _view: RefObject<View | null>,
  _onTurn: (turn: WheelTurn) => boolean,
): void {}

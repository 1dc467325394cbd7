import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { RefObject } from 'react';
import type { View, ViewStyle } from 'react-native';

/** Phones keep a covered screen as it was by themselves. */
export const keepCovered: NativeStackNavigationOptions = {};
export const coveredStyle: ViewStyle | undefined = undefined;
export function usePageFocus(
  _view: RefObject<View | null>,
  _isCovered: boolean,
  _isFirst: boolean,
): void {}
export function usePageName(_view: RefObject<View | null>, _name: string | undefined): void {}

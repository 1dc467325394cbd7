import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ViewStyle } from 'react-native';

/** Phones keep a covered screen as it was by themselves. */
export const keepCovered: NativeStackNavigationOptions = {};
export const coveredStyle: ViewStyle | undefined = undefined;

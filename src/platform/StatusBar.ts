import { isRunningInExpoGo } from 'expo';
import { StatusBar as SystemBar, type StatusBarProps } from 'expo-status-bar';
import type { ComponentType } from 'react';
import { Platform } from 'react-native';

/** iOS asks its screens, and takes no orders beside them. In Expo Go it is the other way round. */
const asksScreens = Platform.OS === 'ios' && !isRunningInExpoGo();

/** The system's status bar: its style, and whether it is shown. */
export const StatusBar: ComponentType<StatusBarProps> = asksScreens ? () => null : SystemBar;

/**
 * The same for the screens of a native stack. All of them have to say it: while a see-through modal is
 * in front, iOS goes on asking the screen beneath.
 */
export const statusBarOfScreens = ({ style, hidden }: StatusBarProps) =>
  asksScreens ? { statusBarStyle: style, statusBarHidden: hidden } : undefined;

import type { ReactNode } from 'react';
import { Platform, View, type StyleProp, type ViewStyle } from 'react-native';
import { useMention } from '@/platform/useMention';
import { useIsInView } from './layers/pageInView';

type NoticeProps = {
  /** What fails is an alert. */
  role: 'status' | 'alert';
  /** What it says, for those who don't see it come. */
  text: string | undefined;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

/**
 * Holds what appears by itself, and is to be heard as well. Browsers read out an alert that comes with
 * its words, but no status, and phones neither.
 */
export function Notice({ role, text, ...view }: NoticeProps) {
  const alert = Platform.OS === 'web' && role === 'alert' ? role : undefined;
  useMention(alert ? undefined : text, useIsInView());
  return <View role={alert} {...view} />;
}

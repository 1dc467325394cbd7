import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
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

/** Holds what appears by itself, and is to be heard as well. */
export function Notice({ text, ...view }: NoticeProps) {
  useMention(useIsInView() ? text : undefined);
  return <View {...view} />;
}

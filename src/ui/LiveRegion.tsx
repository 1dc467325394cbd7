import type { ReactNode } from 'react';
import { Platform, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAnnounce } from '@/platform/useAnnounce';
import { useIsInView } from './layers/pageInView';

type LiveRegionProps = {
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
export function LiveRegion({ role, text, ...view }: LiveRegionProps) {
  const alert = Platform.OS === 'web' && role === 'alert' ? role : undefined;
  useAnnounce(alert ? undefined : text, useIsInView());
  return <View role={alert} {...view} />;
}

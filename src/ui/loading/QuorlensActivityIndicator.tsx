import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { color as colors } from '../theme';

/** Browsers have no spinner of their own, and that of the toolkit would be bright blue. */
const ownColor = Platform.OS === 'web' ? colors.grey70 : undefined;

type IndicatorSize = 'small' | 'large';

export const sizeToText = (size: IndicatorSize): string => size;

export const sizeFromText = (text: string): IndicatorSize | undefined =>
  text === 'small' || text === 'large' ? text : undefined;

type QuorlensActivityIndicatorProps = { size?: IndicatorSize; color?: string };

export function QuorlensActivityIndicator({
  size = 'large',
  color = ownColor,
}: QuorlensActivityIndicatorProps) {
  return (
    <View style={styles.container}>
      <ActivityIndicator size={size} color={color} accessibilityLabel={StringConstants.loading()} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

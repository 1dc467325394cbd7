import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { useIsWide } from '@/ui/useSideSpacing';
import { isTablet } from '@/utils';
import { CardContent, type CardRecord } from './CardContent';
import { tilt, useTilt } from './tilt';

function cardSize(width: number, height: number) {
  if (height >= width) return { width: 0.89 * width, height: (0.89 * width) / 1.59 };
  return isTablet
    ? { width: 0.8 * width, height: 0.65 * height }
    : { width: 0.68 * width, height: 0.85 * height };
}

/** A membership card. Held sideways it leans with the device. */
export function PreferredCardView({ data }: { data: CardRecord }) {
  const { width, height } = useWindowDimensions();
  const isPortrait = height >= width;
  useTilt(isPortrait);
  return (
    <View style={styles.column}>
      <Animated.View
        style={[styles.card, cardSize(width, height), !isPortrait && { transform: tilt }]}
      >
        <CardContent {...data} isPortrait={isPortrait} />
      </Animated.View>
      <Hint text={StringConstants.viewPreferredCardDescriptionOne()} />
      {isPortrait && <Hint text={StringConstants.viewPreferredCardDescriptionTwo()} />}
    </View>
  );
}

const Hint = ({ text }: { text: string }) => (
  <AppText size={useIsWide() ? 24 : 12} color={color.grey80} style={styles.hint}>
    {text}
  </AppText>
);

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  card: { borderRadius: 8, overflow: 'hidden' },
  hint: { marginTop: 8, textAlign: 'center' },
});

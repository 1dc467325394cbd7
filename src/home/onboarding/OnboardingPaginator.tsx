import { StyleSheet, useWindowDimensions, View, type Animated } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StringConstants } from '@/localisation/stringConstants';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { HeadlineMedium14 } from '@/ui/typography';
import { PageDots } from '../PageDots';
import { onboardingPages } from './onboardingPages';

type OnboardingPaginatorProps = {
  /** Follows the pages. */
  position: Animated.Value;
  /** The first page has none. */
  onBack?: () => void;
  onNext: () => void;
};

/** Floats over the foot of the pages and leads from one to the next. */
export function OnboardingPaginator({ position, onBack, onNext }: OnboardingPaginatorProps) {
  const { bottom } = useSafeAreaInsets();
  const width = Math.min(useWindowDimensions().width - 48, 560);
  return (
    <View testID="OnboardingPaginator" style={[styles.bar, { width, bottom: bottom + 24 }]}>
      <View style={styles.side}>
        {onBack && <Turn label={StringConstants.backButton()} onPress={onBack} />}
      </View>
      <PageDots position={position} length={onboardingPages.length} />
      <View style={[styles.side, styles.right]}>
        <Turn label={StringConstants.nextButton()} onPress={onNext} />
      </View>
    </View>
  );
}

type TurnProps = { label: string; onPress: () => void };

const Turn = ({ label, onPress }: TurnProps) => (
  <Touchable touchLabel={label} style={styles.button} onPress={onPress}>
    <HeadlineMedium14 style={styles.label}>{label}</HeadlineMedium14>
  </Touchable>
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    height: 64,
    borderRadius: 10,
    backgroundColor: color.black,
  },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  button: { height: 64, paddingHorizontal: 24, justifyContent: 'center' },
  label: { color: color.white },
});

import { StyleSheet, View, type Animated } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { PageDots } from '../PageDots';

type PaginatorProps = {
  /** Follows the pages. */
  position: Animated.Value;
  currentIndex: number;
  length: number;
  scrollTo: () => void;
  onFinishButtonPress: () => void;
};

/** A dot for each page, and the way on. */
export function Paginator(props: PaginatorProps) {
  const { position, currentIndex, length, scrollTo, onFinishButtonPress } = props;
  const isLast = currentIndex === length - 1;
  const label = isLast ? StringConstants.done_() : StringConstants.nextButton();
  return (
    <View style={styles.row} testID="Paginator">
      <PageDots position={position} length={length} />
      <Touchable
        hitSlop={12}
        touchLabel={label}
        style={styles.button}
        onPress={isLast ? onFinishButtonPress : scrollTo}
      >
        <AppText font="BentonSansMedium" size={16} color={color.white}>
          {label}
        </AppText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 44,
    paddingHorizontal: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  button: { height: 44, justifyContent: 'center' },
});

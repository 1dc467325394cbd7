import { Image, StyleSheet, View } from 'react-native';
import { ImageTable } from '@/ui/images';
import { Touchable } from '@/ui/Touchable';

type Props = { onPress: () => void; isChecked: boolean; accessibilityLabel?: string };

/** The box that a client ticks to agree. */
export const AgreementCheckbox = ({ onPress, isChecked, accessibilityLabel }: Props) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isChecked }}
    accessibilityLabel={accessibilityLabel}
    hitSlop={12}
    onPress={onPress}
  >
    {/* Both are there from the start: a browser would fetch the tick only once it is asked for. */}
    <View style={styles.box}>
      <Image source={ImageTable.checkBoxUnchecked} style={[styles.box, isChecked && styles.away]} />
      <Image
        source={ImageTable.checkBoxChecked}
        style={[styles.box, styles.over, !isChecked && styles.away]}
      />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  box: { width: 24, height: 24 },
  over: { position: 'absolute' },
  away: { opacity: 0 },
});

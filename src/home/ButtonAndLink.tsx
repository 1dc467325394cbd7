import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '@/ui/buttons/PressableButton';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14 } from '@/ui/typography';

type Choice = { label: string; onPress: () => void };

/** What a page proposes, and beneath it the quiet way past. */
export const ButtonAndLink = ({ button, link }: { button: Choice; link?: Choice }) => (
  <View style={styles.choices}>
    <PrimaryButton size="large" {...button} />
    <View style={styles.place}>
      {link && (
        <Touchable hitSlop={12} touchLabel={link.label} onPress={link.onPress}>
          <BodyRegular14 style={styles.link}>{link.label}</BodyRegular14>
        </Touchable>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  choices: { alignSelf: 'stretch', gap: 12 },
  // Also without a link, so that the button has one place.
  place: { height: 45, alignItems: 'center', justifyContent: 'center' },
  link: { color: color.black, textDecorationLine: 'underline' },
});

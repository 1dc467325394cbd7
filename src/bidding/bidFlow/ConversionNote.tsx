/*
 * Draws a note that names the sale's currency for clients who have chosen to see prices in another
 * one. The choice is observed, so the note comes and goes with it while the screen is open.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useObservable } from '@/core/stores/observable';
import { currencyForConversion } from '@/localisation/currency';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { colorToText } from '@/ui/theme';
import { useSideSpacing } from '@/ui/useSideSpacing';

/** Who sees prices in their own currency pays in the sale's all the same. */
export function ConversionNote({ currency }: { currency: string }) {
  const sides = useSideSpacing();
  const chosen = useObservable(currencyForConversion);
  // Without a choice, or with the sale's own currency chosen, there is nothing to point out: in a
  // GBP sale EUR brings up the note, GBP does not. The hooks stand above this return because they
  // have to run on each render.
  if (!chosen || chosen === currency) return null;
  return (
    <View style={[styles.box, sides.margin]}>
      <Image source={ImageTable.info} style={styles.icon} />
      <AppText
        style={styles.text}
      >{`${StringConstants.conversionNote_string()} ${currency}`}</AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 24,
    padding: 12,
    borderRadius: 4,
    backgroundColor: colorToText('SkyBlue10'),
  },
  icon: { width: 24, height: 24 },
  text: { flex: 1, lineHeight: 20 },
});

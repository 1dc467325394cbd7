import { StyleSheet, View } from 'react-native';
import type { Lot } from '@/api/auction';
import { ColorPalette } from '@/core/colors';
import { noReserveTag } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { Label } from '@/ui/Label';

type TaggedLot = Pick<Lot, 'lotTags' | 'premium' | 'cryptoLotConfig' | 'parcel'>;

/** What is special about a lot, side by side as far as there is room. */
export function LotTags({ lot }: { lot: TaggedLot }) {
  const { gold40, Navy100, blue10, grey100, turq60, white, grey30 } = ColorPalette;
  const tags = [
    { label: lot.premium && StringConstants.premiumLot(), box: gold40, color: Navy100 },
    { label: lot.parcel?.parcelName, box: blue10, color: grey100 },
    {
      label: lot.lotTags.includes(noReserveTag) && StringConstants.noReserve(),
      box: turq60,
      color: white,
    },
    {
      label: lot.cryptoLotConfig.acceptsCryptoPayments && StringConstants.acceptsCryptoCurrency(),
      box: grey30,
      color: grey100,
    },
  ].filter(({ label }) => label);
  return tags.length === 0 ? null : (
    <View style={styles.row}>
      {tags.map(({ label, box, color }) => (
        <Label
          key={box}
          labelText={label || ''}
          containerStyles={[styles.tag, { backgroundColor: box }]}
          textStyles={[styles.text, { color }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: 2 },
  tag: { padding: 0, borderRadius: 2, marginRight: 8, marginBottom: 4 },
  text: { fontSize: 11 },
});

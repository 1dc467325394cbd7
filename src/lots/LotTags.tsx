import { View } from 'react-native';
import type { Lot } from '@/api/auction';
import { ColorPalette } from '@/core/colors';
import { noReserveTag } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { Label, labelRunStyles } from '@/ui/Label';

export type LotTag = {
  label: string;
  textContainerStyle: { backgroundColor: string };
  textStyle: { color: string };
};

type TaggedLot = {
  lotTags: string[];
  isLotPremium: boolean;
  acceptsCryptoPayments: boolean;
  parcelName?: string;
};

const tag = (label: string, backgroundColor: string, color: string): LotTag => ({
  label,
  textContainerStyle: { backgroundColor },
  textStyle: { color },
});

/** What is special about a lot, in the order in which it is told. */
export function getLotTags(lot: TaggedLot): LotTag[] {
  const { gold40, Navy100, blue10, grey100, turq60, white, grey30 } = ColorPalette;
  return [
    lot.isLotPremium && tag(StringConstants.premiumLot(), gold40, Navy100),
    lot.parcelName && tag(lot.parcelName, blue10, grey100),
    lot.lotTags.includes(noReserveTag) && tag(StringConstants.noReserve(), turq60, white),
    lot.acceptsCryptoPayments && tag(StringConstants.acceptsCryptoCurrency(), grey30, grey100),
  ].filter((each) => typeof each === 'object');
}

type LotOfSale = Pick<Lot, 'lotTags' | 'premium' | 'cryptoLotConfig' | 'parcel'>;

/** The tags of a lot as the sale's record tells it. */
export const tagsOfLot = (lot: LotOfSale): LotTag[] =>
  getLotTags({
    lotTags: lot.lotTags,
    isLotPremium: lot.premium,
    acceptsCryptoPayments: lot.cryptoLotConfig.acceptsCryptoPayments,
    parcelName: lot.parcel?.parcelName,
  });

export const AVERAGE_LOT_TAGS_HEIGHT = 28;

/** Room for the tags of whichever lot has most, two in a row, before any of them is drawn. */
export function getInitialLotTagsHeight(
  lots: readonly LotOfSale[],
  height = AVERAGE_LOT_TAGS_HEIGHT,
): number {
  const counts = lots.map(
    ({ lotTags, premium, parcel, cryptoLotConfig }) =>
      lotTags.length +
      [premium, parcel?.parcelName, cryptoLotConfig.acceptsCryptoPayments].filter(Boolean).length,
  );
  return Math.ceil(Math.max(0, ...counts) / 2) * height;
}

/** A lot's tags, side by side as far as there is room. */
export const LotTags = ({ lotTags }: { lotTags: LotTag[] }) =>
  lotTags.length === 0 ? null : (
    <View style={[labelRunStyles.row, { marginVertical: 2 }]}>
      {lotTags.map(({ label, textContainerStyle, textStyle }) => (
        <Label
          key={label}
          labelText={label}
          containerStyles={[labelRunStyles.container, textContainerStyle]}
          textStyles={[labelRunStyles.text, textStyle]}
        />
      ))}
    </View>
  );

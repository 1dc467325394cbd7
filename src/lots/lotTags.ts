import { ColorPalette } from '@/core/colors';
import { noReserveTag } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';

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

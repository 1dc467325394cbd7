import type { AuctionType } from '@/core/apiEnums';
import type { LotCarouselImage } from '@/core/lotFacts';

/** The picture with which a lot is shown in a room of one's own. */
export const getARImageUrl = (
  images: Pick<LotCarouselImage, 'imagePathLarge'>[] | undefined,
): string => images?.[0]?.imagePathLarge ?? '';

export const filterUndefinedAndEmptyStringsFromList = (
  texts: readonly (string | undefined)[],
): string[] => texts.filter((text): text is string => Boolean(text?.trim()));

const types: Partial<Record<string, AuctionType>> = {
  'main sales': 'Live',
  'online auctions': 'Timed',
};

/** The kind of a sale as the content platform calls it; fails for a kind that it has added. */
export function brightspotAuctionTypeToTarnelAuctionType(text: string): AuctionType {
  const type = types[text.toLowerCase()];
  if (!type) throw new Error(`Unknown auction type: ${text}`);
  return type;
}

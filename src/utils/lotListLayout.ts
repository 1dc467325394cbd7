// No screen uses this. The lots of older sales are listed by `catalogue/olderSales/AuctionLotsList.tsx`.

import { Dimensions } from 'react-native';
import { isTablet } from '@/core/devices';
import { AUCTION_STATES } from '@/core/vocabulary/appConstants';

/** Kinds of rows in the lot list of an older sale. */
export const AuctionListViewTypes = { HEADER: 0, HEADER_ACTIVE_BIDS: 1, CELL: 2 } as const;

export const cellHeight = isTablet ? 145 : 128;
const activeBidsHeight = isTablet ? 168 : 147;
const headerMargin = 50;

export const getWindowWidth = (): number => Dimensions.get('window').width;

/** Tells a recycling list the kind of each row and the room that each kind takes. */
export function getAuctionLotListLayoutProvider(
  hasActiveBids: boolean,
  auctionState: string | undefined,
  headerHeight: number,
  extraCellHeight = 0,
) {
  const { HEADER, HEADER_ACTIVE_BIDS, CELL } = AuctionListViewTypes;
  const header =
    hasActiveBids && auctionState !== AUCTION_STATES.CLOSED ? HEADER_ACTIVE_BIDS : HEADER;
  const heights: Partial<Record<number, number>> = {
    [HEADER]: headerHeight + headerMargin,
    [HEADER_ACTIVE_BIDS]: activeBidsHeight + headerHeight + headerMargin,
    [CELL]: cellHeight + extraCellHeight,
  };
  return {
    getLayoutTypeForIndex: (index: number): number => (index === 0 ? header : CELL),
    getSize: (type: number) => ({ width: getWindowWidth(), height: heights[type] ?? 0 }),
  };
}

/*
 * Opens the confirmation of a maximum bid as a modal. The caller brings the sale and lot, the step
 * chosen from the house's table and its own callbacks; the costs are copied from the premiums on
 * that step, not reckoned here. The only figure worked out on the way is the lowest step that the
 * house would take now, which is 0 when there is none.
 */
import type { BidStep } from '@/api/auction';
import { textsOf } from '@/localisation/translations';
import * as AppNavigation from '@/navigation/commands';
import type { TopBarOptions } from '@/navigation/options';
import type { ArgumentsOf } from '@/navigation/screenArguments';
import { TopBarButtons } from '@/navigation/topBar';
import { color } from '@/ui/theme';
import { isAndroid } from '@/utils';
import type { SaleLot } from './bidEvents';
import { bidTopBar } from './bidTopBar';
import { getNextBidAmount } from './nextBids';

const { confirmBid_string } = textsOf('Navigation_Screens');

/**
 * On Android the close button replaces any left buttons from the shared bar; elsewhere spreading
 * false adds nothing, so that bar stays as it is.
 */
const topBarOf = ({ auction, lot }: SaleLot): TopBarOptions => ({
  ...bidTopBar(confirmBid_string(), auction, lot.lotId),
  ...(isAndroid && { leftButtons: [TopBarButtons.makeCloseButton(color.white)] }),
});

type Rest = Pick<
  ArgumentsOf<'ConfirmBid'>,
  'additionalParcelLotsSelected' | 'onLotWithdrawnCTAPressed' | 'onRefused' | 'onFinished'
>;

/** What a maximum bid may cost, as the house has reckoned it. */
export const costOf = ({ premiums }: BidStep) => ({
  buyersPremium: premiums.currentBuyersPremium,
  overheadPremium: premiums.currentOverheadPremium,
  totalBidAmount: premiums.totalBidAmount,
});

/** Shows what a maximum bid will cost at most, and lets it be placed. */
export function navigateToConfirmBid(saleLot: SaleLot, step: BidStep, rest: Rest): void {
  void AppNavigation.navigateToModal(
    'ConfirmBid',
    {
      ...saleLot,
      maxBid: step.bid,
      nextBid: getNextBidAmount(saleLot.auction, saleLot.lot),
      ...costOf(step),
      ...rest,
    },
    false,
    topBarOf(saleLot),
  );
}

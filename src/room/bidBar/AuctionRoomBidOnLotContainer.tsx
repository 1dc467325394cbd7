/*
 * Draws the bar for a bid in advance: a message with an amount, and a button that opens the
 * 'EnterBid' modal with the sale and the lot. What the lot holds of the client's own bids decides
 * both the message and the wording of the button. Without a sale lot nothing is drawn.
 */
import { isUnknown } from '@/auction/unknown';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import * as AppNavigation from '@/navigation/commands';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { toCapitals } from '@/utils';
import { useSaleLot, type SaleLot } from '../saleLot';
import { barButtonStyles } from './barStyles';
import { BidOffer } from './BidOffer';
import { getNextBid, offerText } from './liveBid';

const texts = textsOf('AuctionRoomBidOnLotContainer');

/** What the user may do about a lot before it is offered. */
function getAdvanceOffer({ auction, lot }: SaleLot) {
  // The order matters: an absentee bid goes before a leading bid, and both before the question of
  // what is unknown. So a bid that is there is shown even if the other field is unknown, and the
  // next bid is offered only when neither exists.
  const { absenteeBid, leader } = lot;
  if (absenteeBid) return [texts.yourAbsenteeBid_string(), absenteeBid.absenteeBidAmount] as const;
  if (leader) return [texts.yourMaximumBid_string(), leader.highBid] as const;
  // Gives no words and no amount, so that nobody is invited to a first bid while they may already
  // have one.
  if (isUnknown(lot, 'absenteeBid', 'leader')) return ['', undefined] as const;
  return [texts.placeBidFor_string(), getNextBid(auction, lot)] as const;
}

type BidOnLotProps = { auctionId: string; lotId: string; isCovered: boolean };

/** The bar of a lot whose session has not begun: it leads to a bid in advance. */
export function AuctionRoomBidOnLotContainer({ auctionId, lotId, isCovered }: BidOnLotProps) {
  const saleLot = useSaleLot(auctionId, lotId);
  if (!saleLot) return null;
  const { auction, lot } = saleLot;
  const [message, amount] = getAdvanceOffer(saleLot);
  // Has to follow the cases of getAdvanceOffer. The unknown case counts as a bid here, so the
  // button then speaks of increasing beside an empty message.
  const hasBid = lot.absenteeBid || lot.leader || isUnknown(lot, 'absenteeBid', 'leader');
  const label = hasBid ? texts.increaseBid_string() : StringConstants.placeBid();
  return (
    <BidOffer message={message} amount={offerText(saleLot, amount)} isCovered={isCovered}>
      <Touchable
        style={[barButtonStyles.box, barButtonStyles.plain]}
        touchLabel={label}
        onPress={() =>
          void AppNavigation.navigateToModal('EnterBid', {
            auction,
            lot,
            numberOfBids: lot.numberOfBids,
          })
        }
      >
        <AppText font="BentonSansBold" color={color.white}>
          {toCapitals(label)}
        </AppText>
      </Touchable>
    </BidOffer>
  );
}

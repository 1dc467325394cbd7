import { useSharedValue } from 'react-native-reanimated';
import { isNotApproved } from '@/auction/bidding';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { trackPending } from '../roomEvents';
import type { SaleLot } from '../saleLot';
import { useSaleLot } from '../saleLot';
import { AuctionRoomPlaceBidButton } from './AuctionRoomPlaceBidButton';
import { BidOffer } from './BidOffer';
import { useAnnounceStanding } from '../roomAnnouncements';
import { checkIfAbsenteeBid, getButtonSideMessageAndAmount, offerText } from './liveBid';
import type { BidFailure } from './sendBid';
import { useLiveBid } from './useLiveBid';

type AuctionRoomPlaceBidButtonContainerProps = {
  auctionId: string;
  lotId: string;
  bidCapReached: boolean;
  /** What is said by what covers the bar, if anything does. */
  cover: string | undefined;
  /** The button was held although the user's registration is pending or denied. */
  onUserRestricted: () => void;
  /** Both are also told when the lot, and this bar with it, is gone by then. */
  onBidTaken: (amount: number) => void;
  onBidFailed: (failure: BidFailure) => void;
};

/** The bar of the lot that is being sold now. Each lot gets one of its own. */
export function AuctionRoomPlaceBidButtonContainer(props: AuctionRoomPlaceBidButtonContainerProps) {
  const saleLot = useSaleLot(props.auctionId, props.lotId);
  return saleLot ? <LiveBar {...props} {...saleLot} /> : null;
}

function LiveBar({
  auction,
  lot,
  bidCapReached,
  cover,
  onUserRestricted,
  onBidTaken,
  onBidFailed,
}: AuctionRoomPlaceBidButtonContainerProps & SaleLot) {
  const { enrollmentStatus } = auction;
  const motion = { fill: useSharedValue(0), label: useSharedValue(0) };

  const bid = useLiveBid(auction, lot, {
    isRestricted: isNotApproved(enrollmentStatus),
    onRestricted: () => {
      trackPending(auction.auctionId, lot);
      onUserRestricted();
    },
    onTaken: onBidTaken,
    onError: (error) => {
      if (error === 'notProcessed') {
        motion.fill.set(0);
        motion.label.set(0);
      }
      onBidFailed(error);
    },
  });

  const [message, amount] = getButtonSideMessageAndAmount(lot, bid.amount, bid.phase === 'withYou');
  const offer = offerText({ auction, lot }, amount);
  const label = `${message} ${offer}`.trim();
  const isCaughtUp = LiveAuctionStore.useIsCaughtUp(auction.auctionId);
  useAnnounceStanding(lot, { message, label, isWithYou: bid.phase === 'withYou', isCaughtUp });

  return (
    <BidOffer message={message} amount={offer} isCovered={cover !== undefined}>
      <AuctionRoomPlaceBidButton
        bid={bid}
        motion={motion}
        offer={label}
        cover={cover}
        isAbsenteeBid={checkIfAbsenteeBid(lot)}
        bidCapReached={bidCapReached}
      />
    </BidOffer>
  );
}

import { canBidQuickly, getNextQuickBid, isBarred, placeBidTitle, type BidOffer } from './bidOffer';
import { PlaceBidButton } from './PlaceBidButton';
import { QuickBidButton } from './QuickBidButton';

type QuickBidPanelProps = BidOffer & {
  /** Hears the title of the button. */
  onBidPress: (title: string) => void;
  /** Places a bid of this amount at once, and settles when the client has been told of it. */
  onQuickBid: (amount: number) => Promise<void>;
};

/** What the client can do about a lot: choose a maximum or, when outbid, answer with one slide. */
export function QuickBidPanel(props: QuickBidPanelProps) {
  const { onBidPress, onQuickBid, ...offer } = props;
  const nextBid = getNextQuickBid(offer);
  const button = {
    title: placeBidTitle(offer).toUpperCase(),
    onBidPress,
    disabled: isBarred(offer) || offer.lot.state === 'Closed',
  };
  return nextBid > 0 && canBidQuickly(offer) ? (
    <QuickBidButton amount={nextBid} currency={offer.sale.currency ?? ''} onQuickBid={onQuickBid}>
      {(isSliding) => <PlaceBidButton {...button} isHidden={isSliding} />}
    </QuickBidButton>
  ) : (
    <PlaceBidButton {...button} />
  );
}

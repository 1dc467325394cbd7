import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LotV2LatestBid } from '@/api/lotBid';
import { isSame } from '@/core/stores/isSame';
import { useIsInView } from '@/ui/layers/pageInView';
import { LotWithdrawnModal } from '../bidFlow/LotWithdrawnModal';
import { LotDetailBidding, type LotBiddingProps } from './LotDetailBidding';
import { lotFacts } from './lotBidding';
import { usePolledBid } from './usePolledBid';

type TimedLotDetailBiddingProps = LotBiddingProps & {
  /** Runs once the client has read that the lot was withdrawn. */
  navigateFromWithdrawnModal?: () => void;
};

/** The body of a lot's page in a timed sale. */
export const TimedLotDetailBidding = (props: TimedLotDetailBiddingProps) => (
  // Nothing of one lot's bidding is left when the client turns to the next.
  <TimedLot key={props.lot.lotId} {...props} />
);

function TimedLot({ navigateFromWithdrawnModal, ...props }: TimedLotDetailBiddingProps) {
  const { auction, lot, onRefresh } = props;
  const { withdrawn } = lot;
  const polled = usePolledBid(lot);
  const { lotV2BidState, lotV2LatestBid } = polled;
  const isTold = lotV2BidState !== undefined;

  useChange(auction.state, onRefresh);
  useChange(isTold ? JSON.stringify(lotV2LatestBid ?? null) : undefined, onRefresh);

  // It stands until the house says otherwise, also while the sale's record knows something newer.
  const [irrevocable, setIrrevocable] = useState<LotV2LatestBid>();
  const told = lotV2LatestBid?.bidState === 'IrrevocableBid' ? lotV2LatestBid : undefined;
  if (isTold && !isSame(told, irrevocable)) setIrrevocable(told);

  // Over another screen nobody would know which lot is meant, and "return" would lead nowhere.
  const isInView = useIsInView();
  const [notice, setNotice] = useState({ withdrawn: false, isOpen: false });
  if (isInView && notice.withdrawn !== withdrawn) setNotice({ withdrawn, isOpen: withdrawn });

  return (
    <LotDetailBidding
      {...props}
      auction={{ ...auction, absenteeBiddingEnabled: false }}
      polled={irrevocable ? { ...polled, lotV2LatestBid: irrevocable } : polled}
      price={lotFacts(lot, lotV2BidState).currentBid}
    >
      <LotWithdrawnModal
        visible={notice.isOpen}
        auctionLocation={auction.location ?? ''}
        onClose={() => setNotice({ withdrawn, isOpen: false })}
        // A lot that is offered again closes the notice, too.
        onDismiss={withdrawn ? navigateFromWithdrawnModal : undefined}
      />
    </LotDetailBidding>
  );
}

/** Calls when a value has become another than the last one that was known. */
function useChange(value: string | undefined, onChange: () => unknown): void {
  const known = useRef(value);
  const call = useEffectEvent(onChange);
  useEffect(() => {
    if (value === undefined || value === known.current) return;
    if (known.current !== undefined) call();
    known.current = value;
  }, [value]);
}

import { useRef, useState, type ComponentType } from 'react';
import type { Auction } from '@/api/auction';
import type { OpenSale } from '@/auction/saleStore';
import type { PageAnimation } from '@/bidding/lotPanel/pageAnimation';
import { updateLotHeader } from '@/lots/lotNavigation';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { LotDetailPlaceholder } from '@/ui/loading/skeletons';
import { findNextShowableLot } from '@/utils';
import { LotNoLongerAvailable } from './LotNoLongerAvailable';
import { LotPage, type LotBidding, type LotDetailProps } from './LotPage';

type Props = LotDetailProps & {
  /** Nothing until the auction has first been told. */
  auction?: Auction;
  sale: OpenSale;
  /** Draws the page around its price, with all that belongs to bidding. */
  Bidding: ComponentType<LotBidding>;
};

/** The page of a lot, on which the client can turn to the other lots of its auction. */
export function LotDetail({ auction, sale, Bidding, ...page }: Props) {
  const { auctionId, componentId } = page;
  const [shown, setShown] = useState<{ lotId: string; animation?: PageAnimation }>(page);
  // A change of clients takes the auction away for a moment: what comes back is no further view.
  const viewed = useRef<string>(undefined);
  if (!auction) {
    return sale.error && !sale.isRefreshing ? (
      <FailedToLoad error={sale.error} onRetry={() => void sale.refresh()} />
    ) : (
      <LotDetailPlaceholder />
    );
  }

  const { lots, auctionType } = auction;
  const position = lots.findIndex(({ lotId }) => lotId === shown.lotId);
  if (position < 0) return <LotNoLongerAvailable />;
  const lotBeside = (direction: -1 | 1) => lots[findNextShowableLot(lots, position, direction)];
  const changePage = (animation: PageAnimation, direction: -1 | 1) => {
    const lotId = lotBeside(direction)?.lotId;
    if (lotId === undefined) return;
    setShown({ lotId, animation });
    updateLotHeader({ componentId, auctionId, lotId, isTimedAuction: auctionType === 'Timed' });
  };
  return (
    <LotPage
      // Each lot has a page of its own, so that no answer for one is ever shown on another.
      key={shown.lotId}
      {...page}
      {...{ auction, sale, Bidding, changePage }}
      lotId={shown.lotId}
      beginView={() => {
        const isNew = viewed.current !== shown.lotId;
        viewed.current = shown.lotId;
        return isNew;
      }}
      pageAnimation={shown.animation}
      hasPrevious={lotBeside(-1) !== undefined}
      nextLotId={lotBeside(1)?.lotId}
    />
  );
}

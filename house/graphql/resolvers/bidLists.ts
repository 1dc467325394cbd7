import { dateText } from '../../dates';
import { bidsOf, type BidList, type OwnBid } from '../../saleRooms/ownBids';
import type { Auction, Client } from '../../store/types';
import { pageOf } from '../connections';
import type { Resolvers } from '../endpoint';
import { auctionCard, lotCard } from './cards';

/** What ends next comes first; of what has ended, the latest. */
const rankIn = (list: BidList, { dates }: Auction) => (list === 'Active' ? -dates.end : dates.end);

export const bidListResolvers: Resolvers = {
  User: {
    activeBids: (viewer: Client, _: unknown, { house }) =>
      bidsOf(house.store, viewer, 'Active')
        .sort((one, other) => rankIn('Active', other.auction) - rankIn('Active', one.auction))
        .flatMap((sale) => sale.bids),
    bidsWithAuction: (
      viewer: Client,
      { take, bidStateType, after }: { take: number; bidStateType?: BidList; after?: string },
      { house },
    ) => {
      const list = bidStateType ?? 'All';
      const rows = bidsOf(house.store, viewer, list).map((sale) => ({
        rank: rankIn(list, sale.auction),
        id: sale.auction.id,
        node: { auction: auctionCard(sale.auction), bids: sale.bids },
      }));
      return pageOf(rows, take, after);
    },
  },
  ClientBid: {
    lotId: ({ lot }: OwnBid) => lot.id,
    bidState: ({ state }: OwnBid) => state,
    bidDate: ({ bid }: OwnBid) => dateText(bid.at),
    amountV2: ({ bid, auction }: OwnBid) => ({
      amount: String(bid.amount),
      currency: auction.currency,
    }),
    auction: ({ auction }: OwnBid) => auctionCard(auction),
    lotCard: ({ lot }: OwnBid) => lotCard(lot),
  },
};

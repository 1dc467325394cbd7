import { dateText } from '../../dates';
import { placeAdvanceBid, placeOnlineBid } from '../../saleRooms/bidding';
import { currentBid, isReserveMet } from '../../saleRooms/book';
import { enrol, toldPaddle } from '../../saleRooms/enrolment';
import { eventFor } from '../../saleRooms/events';
import { ownBids, type OwnBid } from '../../saleRooms/ownBids';
import { finalPrice } from '../../saleRooms/rostrum';
import { leadOf } from '../../saleRooms/take';
import type { Context, Resolvers } from '../endpoint';
import { datesOf } from './auctions';
import { bidLog, lotView } from './lots';

/** The kinds of event that a lot's history tells. */
const historyKinds = new Set([
  'AbsenteeBidAmountReached',
  'AdjustBidAsk',
  'AdjustBidIncrement',
  'AdminBid',
  'AdminUndoBid',
  'BidOnLot',
  'ClosedLot',
  'CommentOnLot',
  'ConfirmLotSaleResult',
  'ConsignorBid',
  'FairWarningLot',
  'LotWithdrawnStateChanged',
  'OpenedLot',
  'ReactiveBid',
  'ReOpenableLot',
  'StartingBidUpdated',
  'UpdatedLotSaleroomNotice',
]);

const within = (
  { bid }: OwnBid,
  { dateStart, dateEnd }: { dateStart?: string | null; dateEnd?: string | null },
): boolean =>
  bid.at >= (dateStart ? Date.parse(dateStart) : -Infinity) &&
  bid.at <= (dateEnd ? Date.parse(dateEnd) : Infinity);

function historyItem({ auction, lot, bid, state }: OwnBid) {
  return {
    auctionDates: datesOf(auction),
    auctionLocation: auction.location,
    auctionId: auction.id,
    auctionState: auction.state,
    auctionName: auction.title,
    auctionType: auction.type,
    bidSource: 'TARNEL',
    bidStatus: state === 'Won' ? 'WON' : state === 'Lost' ? 'LOST' : 'ACTIVE',
    bidType: state === 'Absentee' ? 'ABSENTEE' : 'ONLINE',
    currency: auction.currency,
    isPremium: lot.premiumClients !== undefined,
    lotCurrentBid: currentBid(lot),
    isCurrentLeader: leadOf(auction, lot, bid.clientId) !== undefined,
    lotId: lot.id,
    lotTitle: lot.title,
    lotState: lot.state,
    isSold: lot.sold,
    reserveMet: isReserveMet(lot),
    lotNr: lot.nr,
    numberOfBids: lot.bids.length,
    userCurrentBid: bid.amount,
    bidDate: dateText(bid.at),
    accountId: auction.registrations.get(bid.clientId)?.accountId ?? '',
    withdrawn: lot.withdrawn,
    useCreatorSplit: auction.useCreatorSplit,
    premiums: finalPrice(lot),
    lot: lotView(auction, lot, { viewer: bid.clientId }),
  };
}

export const biddingResolvers: Resolvers = {
  Query: {
    liveAuctionFeed: (
      _,
      { auctionId, lotId }: { auctionId: string; lotId: string },
      { house, viewer }: Context,
    ) =>
      (house.store.auctions.get(auctionId)?.events ?? [])
        .filter((event) => event.lotId === lotId && historyKinds.has(event.kind))
        .flatMap((event) => eventFor(event, viewer?.id) ?? [])
        .reverse(),
    latestUserBiddingActivity: (
      _,
      {
        userKey,
      }: {
        userKey: {
          auctionId?: string;
          lotId?: string;
          dateStart?: string;
          dateEnd?: string;
          limit?: number;
        };
      },
      { house, viewer }: Context,
    ) => ({
      bidLogs: (viewer ? ownBids(house.store, viewer.id) : [])
        .filter((own) => !userKey.auctionId || own.auction.id === userKey.auctionId)
        .filter((own) => !userKey.lotId || own.lot.id === userKey.lotId)
        .filter((own) => within(own, userKey))
        .slice(0, userKey.limit ?? 100)
        .map(({ lot, bid }) => bidLog(lot, bid)),
    }),
  },
  Mutation: {
    placeOnlineBid: (_, order: Parameters<typeof placeOnlineBid>[2], { house, viewer }: Context) =>
      placeOnlineBid(house.store, viewer, order),
    placeAdvanceBid: (
      _,
      order: Parameters<typeof placeAdvanceBid>[2],
      { house, viewer }: Context,
    ) => placeAdvanceBid(house.store, viewer, order),
    requestToEnroll: (_, order: Parameters<typeof enrol>[2], { house, viewer }: Context) => {
      const { paddle, status, reviewReason } = enrol(house.store, viewer, order);
      return status !== 'Approved'
        ? {
            __typename: 'EnrollmentUpForReview',
            enrollmentStatus: status,
            enrollmentUpForReviewReason: reviewReason ?? 'Unknown',
          }
        : { __typename: 'EnrollmentAccepted', paddleId: String(paddle) };
    },
  },
  user: {
    isAssignedToFactSheets: (_, __, { viewer }: Context) => viewer?.isAssignedToFactSheets ?? false,
    registeredAuctionsV2: (_, __, { house, viewer }: Context) =>
      [...house.store.auctions.values()].flatMap((auction) => {
        const registration = viewer && auction.registrations.get(viewer.id);
        if (!registration) return [];
        const { open, end, start } = datesOf(auction);
        return [
          {
            auctionId: auction.id,
            accountId: registration.accountId,
            paddleId: toldPaddle(registration),
            currency: auction.currency,
            auctionLocation: auction.location,
            auctionName: auction.title,
            auctionType: auction.type,
            endDate: end,
            openDate: open,
            startDate: start,
            registrationSource: registration.source,
            enrollmentStatus: registration.status,
          },
        ];
      }),
    bidsV2: (_, period: { dateStart: string; dateEnd: string }, context: Context) =>
      (context.viewer ? ownBids(context.house.store, context.viewer.id) : [])
        .filter((own) => within(own, period))
        .map((own) => historyItem(own)),
  },
};

import { dateText, optionalDate } from '../../dates';
import { saleUrl } from '../../addresses';
import { capOf } from '../../saleRooms/caps';
import { selectableSteps } from '../../saleRooms/bidTable';
import { toldPaddle } from '../../saleRooms/enrolment';
import { premiumsOn, totalsOf } from '../../saleRooms/premiums';
import { nextSession, sessionUnderWay } from '../../saleRooms/rostrum';
import { rates } from '../../seed/money';
import type { Auction, Language, Lot, Session } from '../../store/types';
import type { Context, Resolvers } from '../endpoint';
import { lotView, type Sight } from './lots';

type Slug = { year: string; name: string };
type AuctionArguments = {
  auctionId?: string | null;
  slug?: Slug | null;
  translationLanguage?: string | null;
};

function advanceBids(auction: Auction, { advanceBids: rule }: Session, now: number) {
  return {
    isAvailable: rule.kind === 'Enabled' || (rule.kind === 'Scheduled' && now <= rule.cutoff),
    availabilityStatus: {
      __typename: rule.kind,
      auctionId: auction.id,
      cutoffTime: rule.kind === 'Scheduled' ? dateText(rule.cutoff) : undefined,
    },
  };
}

function lotNrRange(sessionId: number, lots: Lot[]) {
  const [first, last] = [lots[0], lots.at(-1)];
  return first && last
    ? { __typename: 'LotsInSession', sessionId, fromLotNr: first.nr, toLotNr: last.nr }
    : { __typename: 'NoLotsInSession', sessionId };
}

function auctionView(auction: Auction, sight: Sight, now: number) {
  const { viewer, language } = sight;
  const registration = viewer === undefined ? undefined : auction.registrations.get(viewer);
  // A lot stands in the sale and in its session: it is looked at once.
  const views = new Map<Lot, ReturnType<typeof lotView>>();
  const view = (lot: Lot) => {
    const known = views.get(lot) ?? lotView(auction, lot, sight);
    views.set(lot, known);
    return known;
  };
  const session = (one: Session | undefined) => {
    if (!one) return undefined;
    const lots = auction.lots.filter(({ sessionId }) => sessionId === one.id);
    return {
      id: one.id,
      state: one.state,
      date: dateText(one.date),
      title: one.title,
      liveStream: one.liveStream,
      get lots() {
        return lots.map(view);
      },
      numberOfLots: lots.length,
      lotNrRange: lotNrRange(one.id, lots),
      bidTypeAvailability: { advance: advanceBids(auction, one, now) },
    };
  };
  const availability = (isAvailable: boolean) => ({ isAvailable });
  const under = sessionUnderWay(auction);

  return {
    auctionId: auction.id,
    paddleId: toldPaddle(registration),
    auctionType: auction.type,
    bidAcceptanceConfig: auction.bidAcceptance,
    departmentNames: auction.departments,
    get aggregated() {
      return totalsOf(auction.lots);
    },
    auctionDates: datesOf(auction),
    auctionRestriction: auction.restricted && {
      restrictedDate: dateText(auction.restricted.date),
    },
    bidTypeAvailability: {
      online: availability(auction.bidTypes.online),
      phone: availability(auction.bidTypes.phone),
      saleroom: availability(auction.bidTypes.saleroom),
    },
    get bidCap() {
      return capOf(auction, viewer);
    },
    enrichedCatalogueContentEnabled: auction.enrichedCatalogue,
    enrollmentStatus: registration?.status === 'None' ? undefined : registration?.status,
    location: auction.location,
    locationV3: {
      saleLocation: auction.location,
      saleTimezone: auction.timezone,
      displayLocation: { location: auction.location, timezone: auction.timezone },
    },
    get biddingInfo() {
      return {
        bidTable: { hasBuyersPremium: auction.hasBuyersPremium, bidIncrements: auction.bidTable },
        inOrder: selectableSteps(auction).map((bid) => ({ bid, premiums: premiumsOn(bid) })),
      };
    },
    timedClosingInterval: auction.closingInterval,
    currency: auction.currency,
    exhibitions: auction.exhibitions.map(({ location, dates }) => ({
      location,
      dates: dates.map(({ from, to }) => ({ from: dateText(from), to: dateText(to) })),
    })),
    get lots() {
      return auction.lots.map(view);
    },
    name: auction.translations?.[language as Language] ?? auction.title,
    metadata: auction.metadata,
    liveStream: auction.liveStream,
    slug: auction.slug,
    conditionsOfSale: auction.conditionsOfSale,
    sapAuctionSaleNumber: auction.saleNumber,
    showSalesResult: auction.showSalesResult,
    hideLotNumbers: auction.hideLotNumbers,
    useCreatorSplit: auction.useCreatorSplit,
    overview: auction.overview,
    totalLots: auction.lots.length,
    totalUnwithdrawnLots: auction.lots.filter(({ withdrawn }) => !withdrawn).length,
    state: auction.state,
    get bids() {
      return auction.lots
        .map(view)
        .filter(({ bidPlaced }) => bidPlaced)
        .map((lot) => ({ lot, bidWithYou: lot.leader !== undefined }));
    },
    testRecord: auction.testRecord,
    // Once the room is open, absentee bids are the auctioneer's.
    absenteeBiddingEnabled:
      auction.bidAcceptance === 'AbsenteeBids' && /^(Published|Opened)$/.test(auction.state),
    get absenteeBids() {
      return auction.lots.flatMap((lot) => view(lot).absenteeBid ?? []);
    },
    get sessions() {
      return auction.sessions.map(session);
    },
    get currentSession() {
      return session(under);
    },
    get nextSession() {
      return session(nextSession(auction));
    },
    sessionStatus: under ? 'InSession' : 'NoSessionHappening',
    url: saleUrl(auction),
  };
}

export const datesOf = ({ dates }: Auction) => ({
  liveBidding: optionalDate(dates.liveBidding),
  start: dateText(dates.liveBidding ?? dates.open),
  open: dateText(dates.open),
  close: dateText(dates.close),
  end: dateText(dates.end),
  publish: dateText(dates.publish),
});

function findAuction({ house }: Context, auctionId?: string | null, slug?: Slug | null) {
  if (auctionId) return house.store.auctions.get(auctionId);
  return [...house.store.auctions.values()].find(
    (auction) => auction.slug.year === slug?.year && auction.slug.name === slug.name,
  );
}

const sightOf = ({ viewer }: Context, language?: string | null): Sight => ({
  viewer: viewer?.id,
  language: language ?? undefined,
});

export const auctionResolvers: Resolvers = {
  Auction: {
    currencyRates: (
      { currency }: { currency: string },
      { currencies }: { currencies: string[] },
    ) => ({
      base: currency,
      rates: Object.entries(rates)
        .filter(([code]) => !currencies.length || currencies.includes(code))
        .map(([code, rate]) => ({ currency: code, rate: rate / rates[currency]! })),
    }),
  },
  Query: {
    auction: (_, { auctionId, slug, translationLanguage }: AuctionArguments, context) => {
      const auction = findAuction(context, auctionId, slug);
      return (
        auction &&
        auctionView(auction, sightOf(context, translationLanguage), context.house.store.now())
      );
    },
    lot: (
      _,
      args: Omit<AuctionArguments, 'slug'> & { auctionSlug?: Slug | null; lotId: string },
      context,
    ) => {
      const { lotId, auctionId, auctionSlug, translationLanguage } = args;
      const lot = auctionSlug
        ? findAuction(context, undefined, auctionSlug)?.lots.find(
            ({ id, slug }) => slug === lotId || id === lotId,
          )
        : context.house.store.lots.get(lotId);
      const auction = lot && context.house.store.auctions.get(lot.auctionId);
      if (!lot || !auction || (auctionId && auctionId !== auction.id)) return undefined;
      if (lot.hidden) throw new Error('Lot hidden');
      return lotView(auction, lot, sightOf(context, translationLanguage));
    },
  },
};

import { dateText } from '../../dates';
import { lotUrl } from '../../addresses';
import { imagesOf } from '../../media/renditions';
import type { Auction, Language, Lot } from '../../store/types';
import type { Context, Resolvers } from '../endpoint';
import { currentBid, isReserveMet } from '../../saleRooms/book';
import { effectOn } from '../../saleRooms/events';
import { finalPrice } from '../../saleRooms/rostrum';
import { leadOf, standing } from '../../saleRooms/take';

/** Through whose eyes, and in which language, a sale is looked at. */
export type Sight = { viewer?: string; language?: string };

const media = ({ id, imageId, imageCount, title }: Lot, origin: string) => ({
  externalId: id,
  images: imagesOf(origin, 'lot', imageId, imageCount).map((image) => ({ ...image, title })),
});

function objects({ objects: things, augmentedReality }: Lot) {
  return things.map(({ exhibition, creators, size, facts }) => ({
    object: {
      exhibition,
      enableAr: augmentedReality,
      creatorsV2: creators.map(({ id, name }) => ({
        creator: { id, creator: { displayName: name } },
      })),
      metadata: [
        ...Object.entries(size ?? {}).map(([key, value]) => ({
          attributeId: key,
          inputType: 'Dimension',
          key: key[0]!.toUpperCase() + key.slice(1),
          values: [{ primary: String(value), secondary: 'cm' }],
        })),
        ...Object.entries(facts).map(([key, value]) => ({
          attributeId: key,
          inputType: 'Text',
          key,
          values: [{ primary: value }],
        })),
      ],
    },
  }));
}

/** The year in a period's name: "1894", "Circa 1925". */
function yearsOf(period = '') {
  const from = Number(/\d{4}/.exec(period)?.[0]);
  if (!from) return {};
  return period.startsWith('Circa')
    ? { circaYearRange: { from } }
    : { creationDateRange: { from } };
}

function consignmentProperty(lot: Lot) {
  const term = (text: string | undefined) => (text ? [{ preferredTerm: text }] : undefined);
  return {
    id: `property-${lot.id}`,
    items: lot.objects.map(({ title, facts, exhibition }, index) => ({
      id: `${lot.id}-object-${index + 1}`,
      guaranteeLine: title,
      conditionReport: lot.condition?.published ? lot.condition.report : undefined,
      description: lot.description,
      dimensionText: facts.dimensions,
      exhibited: exhibition,
      signatureDetails: facts.signature,
      objectTypes: term(facts.type),
      materials: term(facts.material),
      genres: term(facts.genre),
      country: facts.country ? { name: facts.country } : undefined,
      department: { title: lot.department },
      ...yearsOf(facts.period),
    })),
  };
}

/** What a lot is to its viewer: their bids on it and where they stand. */
function ownSide(auction: Auction, lot: Lot, viewer: string | undefined) {
  const isOwn = ({ clientId }: { clientId?: string }) => clientId === viewer;
  const latest = viewer === undefined ? undefined : lot.maxima.find(isOwn);
  const absentee = viewer === undefined ? undefined : lot.absenteeBids.find(isOwn);
  const highBid = leadOf(auction, lot, viewer);
  return {
    leader: highBid === undefined ? undefined : { highBid },
    bidPlaced: Boolean(latest ?? absentee),
    myLatestBid: latest && bidLog(lot, latest),
    absenteeBid: absentee && { lotId: lot.id, bidAmount: absentee.amount },
    effectOnUser: viewer === undefined ? 'NoEffect' : effectOn(viewer, standing(auction, lot)),
  };
}

export const bidLog = (
  lot: Lot,
  { amount, paddle, at }: { amount: number; paddle: number; at: number },
) => ({
  amount,
  auctionId: lot.auctionId,
  lotId: lot.id,
  paddleId: String(paddle),
  bidDate: dateText(at),
});

export function lotView(auction: Auction, lot: Lot, { viewer, language }: Sight) {
  const translation = lot.translations?.[language as Language];
  const own = ownSide(auction, lot, viewer);
  // Written out: a literal that begins with a spread costs ten times as much.
  return {
    leader: own.leader,
    bidPlaced: own.bidPlaced,
    myLatestBid: own.myLatestBid,
    absenteeBid: own.absenteeBid,
    effectOnUser: own.effectOnUser,
    auctionId: auction.id,
    lotId: lot.id,
    lotNr: lot.nr,
    sessionId: lot.sessionId,
    closingTime: lot.closingTime && dateText(lot.closingTime),
    estimates: {
      low: lot.estimate.low,
      high: lot.estimate.high,
      uponRequestOnly: lot.estimate.uponRequest,
    },
    currentBid: currentBid(lot),
    premiums: finalPrice(lot) ?? {},
    conditionReport: lot.condition?.published ? lot.condition.report : undefined,
    conditionReportPublished: lot.condition?.published ?? false,
    conditionDisclaimer: lot.condition && disclaimer,
    conditionReportContactEmail: 'condition@quorlen.example',
    description: lot.description,
    exhibited: lot.exhibited,
    imageId: lot.imageId,
    numberOfBids: lot.bids.length,
    reserveMet: isReserveMet(lot),
    state: lot.state,
    startingBid: lot.startingBid,
    title: translation?.title ?? lot.title,
    subtitle: translation?.subtitle ?? lot.subtitle,
    sold: lot.sold,
    lotSymbols: lot.symbols,
    lotTags: lot.tags,
    premium: lot.premiumClients !== undefined,
    parcel: lot.parcel && {
      parcelId: lot.parcel.id,
      lotId: lot.id,
      parcelName: lot.parcel.name,
      totalLotsInParcel: lot.parcel.total,
      lotPosition: lot.parcel.position,
      canSellAdditionalCount: lot.parcel.canSellAdditional,
    },
    saleroomNotice: lot.saleroomNotice,
    catalogueNote: lot.catalogueNote,
    designationLine: lot.designationLine,
    customBidAsk: lot.customAsk,
    customBidIncrement: lot.customIncrement?.increment,
    customIncrementUntil: lot.customIncrement?.until,
    withdrawn: lot.withdrawn,
    url: lotUrl(auction, lot),
    objects: objects(lot),
    creatorPrefix: lot.creatorPrefix,
    userIsPremiumLotWhitelisted: viewer !== undefined && !!lot.premiumClients?.has(viewer),
    cryptoLotConfig: { acceptsCryptoPayments: lot.acceptsCrypto },
    brightcoveVideoId: lot.videoId,
    literature: lot.literature,
    provenance: lot.provenance,
    conditionReportDisclaimers: lot.condition ? [{ content: scope }] : [],
    generalLotNotices: lot.notices.map((content, index) => ({
      id: `notice-${lot.id}-${index + 1}`,
      content,
    })),
  };
}

const disclaimer =
  'The report is the house’s opinion, given as a courtesy. It does not replace your own inspection of the lot.';
const scope =
  'Frames, mounts and cases are described only where the report names them. Pictures are part of it.';

/** What only a lot's own page asks for. */
export const lotResolvers: Resolvers = {
  Lot: {
    mediaV2: ({ lotId }: { lotId: string }, _, { house, origin }: Context) =>
      media(house.store.lots.get(lotId)!, origin),
    consignmentProperty: ({ lotId }: { lotId: string }, _, { house }: Context) =>
      consignmentProperty(house.store.lots.get(lotId)!),
  },
};

import type { Auction, Lot } from '@/api/auction';
import type { LotItems } from '@/api/lotPage';
import { getLotCreators } from '@/lots/lotCreators';
import {
  convertMediaToLotCarouselImageList,
  getCreationDateOrCircaYearRange,
  type ArDimensions,
  type LotCarouselImage,
} from '@/utils';

/** What a lot's page has asked for besides what the sale tells. */
export type LotDetails = { items: LotItems; objectDimensions?: ArDimensions };

const joined = (terms: { preferredTerm: string }[] | undefined) =>
  terms?.map(({ preferredTerm }) => preferredTerm).join(', ');

function detailsOf({ items: lot, objectDimensions }: LotDetails) {
  const [item] = lot.consignmentProperty.items;
  return {
    imageList: convertMediaToLotCarouselImageList(lot.media),
    department: item?.department?.title,
    country: item?.country?.name,
    genres: joined(item?.genres),
    materials: joined(item?.materials),
    literature: lot.literature,
    provenance: lot.provenance,
    signatureDetails: item?.signatureDetails,
    yearRange: getCreationDateOrCircaYearRange(item?.creationDateRange, item?.circaYearRange),
    condition: lot.conditionReport || item?.conditionReport,
    generalLotNotices: lot.generalLotNotices,
    conditionReportDisclaimers: lot.conditionReportDisclaimers,
    objectDimensions,
  };
}

/** A lot as its own page shows it. Without details they could not be had. */
export type LotPageLot = Lot & {
  auctionName?: string;
  currency?: string;
  /** The lot's title. */
  guaranteeLine?: string;
  creator?: string;
  estimateUponRequest: boolean;
  id?: number;
  lotNumber?: string;
  imageList?: LotCarouselImage[];
} & Partial<ReturnType<typeof detailsOf>>;

/**
 * Joins what is known of a lot. The sale's own record is the newest and wins, also where it says
 * that there is nothing.
 */
export function mapTimedLot(
  auction: Auction,
  lotId: string,
  details?: LotDetails,
): LotPageLot | undefined {
  const lot = auction.lots.find((each) => each.lotId === lotId);
  if (!lot) return undefined;
  return {
    ...(details && detailsOf(details)),
    auctionName: auction.name,
    currency: auction.currency,
    estimateUponRequest: false,
    guaranteeLine: lot.title,
    id: lot.lotNr,
    lotNumber: lot.lotNr?.toString(),
    creator: getLotCreators(lot, auction.useCreatorSplit),
    ...lot,
  };
}

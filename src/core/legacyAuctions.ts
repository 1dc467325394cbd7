import { now, timestampToISOString } from './dates';
import { generateBrightspotImageUrl } from './utilities';
import type { AuctionType } from './vocabulary/apiEnums';
import { AUCTION_TYPES, REFINE_TYPES, type RefineType } from './vocabulary/appConstants';

/** A sale as the search index holds it; its times are seconds since 1970. */
type AuctionHit = {
  objectID: string;
  name: string;
  location: string;
  overview?: string;
  state: string;
  auctionType: string;
  auctionDates?: {
    publish?: number;
    openDate?: number;
    endDate?: number;
    liveBiddingDate?: number;
  };
};

/** A sale of the lists that join the web server's sales with those of the search index. */
type ListedAuction = {
  startDate: number;
  endDate?: number;
  auctionType?: string;
  auctionDates?: { liveBidding?: string };
  /** Only the web server's sales carry these. */
  startDateDisplay?: number;
  endDateDisplay?: number;
};

const types: Partial<Record<string, AuctionType>> = {
  'main sales': 'Live',
  'online auctions': 'Timed',
};

/** The kind of a sale as the content platform calls it; fails for a kind that it has added. */
export function brightspotAuctionTypeToTarnelAuctionType(text: string): AuctionType {
  const type = types[text.toLowerCase()];
  if (!type) throw new Error(`Unknown auction type: ${text}`);
  return type;
}

const isoText = (time: number) => (time ? timestampToISOString(time) : '');

export const mapAlgoliaToRestAuctions = (hits: AuctionHit[]) =>
  hits.map((hit) => {
    const { publish = 0, openDate, endDate, liveBiddingDate } = hit.auctionDates ?? {};
    const [open = 0, end = 0, liveBidding = 0] = [openDate, endDate, liveBiddingDate].map(
      (time = 0) => time * 1000,
    );
    return {
      title: hit.name,
      smallImage: generateBrightspotImageUrl('auction', hit.objectID, 'medium'),
      location: { name: hit.location },
      totalLots: 0,
      overview: hit.overview,
      startDate: open || liveBidding,
      endDate: end || liveBidding,
      auctionDates: {
        publish: isoText(publish * 1000),
        open: isoText(open),
        liveBidding: isoText(liveBidding),
        end: isoText(end || liveBidding),
        close: '',
      },
      id: hit.objectID,
      state: hit.state,
      algoliaAuction: true as const,
      auctionType: hit.auctionType,
    };
  });

/** A live sale without a time of its bidding stands where its other dates put it. */
const orderTime = ({ auctionType, auctionDates, endDate, startDate }: ListedAuction) =>
  (auctionType === AUCTION_TYPES.LIVE && Date.parse(auctionDates?.liveBidding ?? '')) ||
  (endDate ?? startDate);

export const orderingAuctionsInChronologicalOrder = <Auction extends ListedAuction>(
  auctions: Auction[],
): Auction[] => auctions.sort((a, b) => orderTime(a) - orderTime(b));

export const orderingAuctionsInReverseChronologicalOrder = <Auction extends ListedAuction>(
  auctions: Auction[],
): Auction[] => auctions.sort((a, b) => orderTime(b) - orderTime(a));

/** A page of the web server's sales with those of the search index that belong between them. */
export function combineAuctions<Auction extends ListedAuction>(
  isUpcoming: boolean,
  served: Auction[],
  found: Auction[],
  total: number,
): { auctions: Auction[]; leftOver: Auction[] } {
  const order = isUpcoming
    ? orderingAuctionsInChronologicalOrder<Auction>
    : orderingAuctionsInReverseChronologicalOrder<Auction>;
  const candidates = isUpcoming
    ? found
    : [...found].sort((a, b) => (b.endDate ?? 0) - (a.endDate ?? 0));
  if (served.length === 0) return { auctions: order([...candidates]), leftOver: [] };

  const borders = [served[0], served.at(-1)].map((auction) =>
    Number(isUpcoming ? auction?.startDateDisplay : auction?.endDateDisplay),
  );
  const belongs = ({ startDate, endDate = 0 }: Auction) =>
    borders.some((border) => (isUpcoming ? startDate < border : endDate > border));
  const merged = total <= served.length + found.length ? candidates : candidates.filter(belongs);
  return {
    auctions: order([...served, ...merged]),
    leftOver: candidates.filter((auction) => !merged.includes(auction)),
  };
}

export const removeFeaturedCatalogueAuctions = <Auction extends { featured_catalogue?: unknown }>(
  auctions: Auction[] = [],
): Auction[] => auctions.filter((auction) => !auction.featured_catalogue);

type FilterOption = { label: string; count: number };

export function getSortedFilterList(filter: string, options: FilterOption[]): FilterOption[] {
  if (filter === 'Wine.Origin') return options.sort((a, b) => b.count - a.count);
  const direction = filter === 'Wine.Vintage' ? -1 : 1;
  return options.sort((a, b) => direction * a.label.localeCompare(b.label));
}

/** The months to choose from: those to come, or those gone by. */
export function getMonths(refineType: RefineType, count = 6, years = 2) {
  const today = now();
  const step = refineType === REFINE_TYPES.futureDate ? 1 : -1;
  const first = today.getMonth() + (step === 1 ? 0 : -1);
  const available = step === 1 ? 12 * years - first : 12 * (years - 1) + first + 1;
  return Array.from({ length: Math.min(count, available) }, (_, index) => {
    const month = new Date(today.getFullYear(), first + step * index);
    const name = month.toLocaleString('en-GB', { month: 'long' });
    const year = month.getFullYear();
    return { label: `${name} ${year}`, value: `${year}-${month.getMonth() + 1}-01` };
  });
}

import { configuration } from '@/core/settings/configuration';
import { textsOf } from './translations';

const shared = textsOf('StringConstants');

/** The texts that all screens share. Amounts are filled in as the caller has formatted them. */
export const StringConstants = {
  ...shared,
  agentSelectionFootnote: shared.agentSelectionFootnoteQuorlens,
};

/** The same texts, as some screens gather them. */
export const AuctionRoomStrings: Pick<
  typeof StringConstants,
  | 'contactClientCare'
  | 'currentLot'
  | 'live'
  | 'reopeningLot'
  | 'soldBold'
  | 'tapToBid'
  | 'weCouldNotProcessYourBid'
  | 'youHaveTheBid'
  | 'youJustMissedTheCurrentBid'
> = StringConstants;
export const BidStrings: Pick<typeof StringConstants, 'hammerPrice'> = StringConstants;
export const AuctionDetailViewStrings: Pick<
  typeof StringConstants,
  'getNotified' | 'activeBids' | 'ourSpecialistsAreHardAtWork'
> = StringConstants;
export const SearchStrings: Pick<typeof StringConstants, 'noHitsEncourager'> = StringConstants;

const filterTitles: Record<string, () => string> = {
  carat: shared.carat,
  clarity: shared.clarity,
  colour: shared.colour,
  cut: shared.cut,
  department: shared.department,
  departments: shared.departments,
  futureDate: shared.futureDate,
  genre: shared.genre,
  highEstimate: shared.highEstimate,
  intensity: shared.intensity,
  location: shared.location,
  lowEstimate: shared.lowEstimate,
  material: shared.material,
  object: shared.object_,
  pastDate: shared.pastDate,
  price: shared.price,
  shape: shared.shape,
};

/** The title of a search filter; "" for an unknown one. */
export const getFilterTitle = (filterId: string) => textIn(filterTitles, filterId);

/** What the search field of a filter screen says, by the screen it belongs to. */
export const getSearchByPlaceholderForParent = (parent: string) =>
  textIn(
    { AUCTIONS: shared.auctionsSearchByPlaceholder, REFINE: shared.refineSearchByPlaceholder },
    parent,
  );
export const getSearchByLabelForParent = (parent: string) =>
  textIn({ AUCTIONS: shared.auctionsSearchByLabel, REFINE: shared.refineSearchByLabel }, parent);
export const getShowResultsForParent = (parent: string) =>
  textIn({ AUCTIONS: shared.auctionsshowResults }, parent);

const textIn = (texts: Record<string, () => string>, key: string) =>
  Object.hasOwn(texts, key) ? (texts[key]?.() ?? '') : '';

/** Kept as they are all year round: they name the sale room's zone, not the hour's offset. */
const locationTimeZones: Record<string, string> = {
  Beijing: 'CST',
  Doha: 'AST',
  Dubai: 'UAE',
  Geneva: 'CET',
  'Hong Kong': 'HKT',
  London: 'GMT',
  Milan: 'CET',
  Mumbai: 'IST',
  'New York': 'EST',
  Paris: 'CET',
  Zurich: 'CET',
};

/** The page of a sale room on the house's web site and the label of its time zone. */
export function getLocationUrlAndTimeZone(location: string): [url: string, timeZone: string] {
  if (!Object.hasOwn(locationTimeZones, location)) return ['', ''];
  const page = location.toLowerCase().replace(' ', '-');
  return [
    `${configuration.productionSite}/en/about/locations/${page}`,
    locationTimeZones[location] ?? '',
  ];
}

export const auctionDateWithLocation = (date: string, location: string) => `${date} | ${location}`;
export const auctionDateAndTimeWithLocation = (time: string, date: string, location: string) =>
  `${date} | ${location} | ${time}`;

export const versionAvailableFromStore = (versionNumber: string, isAndroid: boolean) =>
  shared.versionNumberAvailable({
    versionNumber,
    storeName: isAndroid ? 'PlayStore' : 'AppStore',
  });

export const showLots = (count: number) => (count === 1 ? shared.viewLot() : shared.viewLots());

export const auctionsNumber_string = (count: number) =>
  `${count} ${count === 1 ? shared.auction() : shared.auctions()}`;

/** The sentence beside the conditions' checkbox; its link opens them inside the app. */
export function conditionsAgreementHTML(auctionId: string, auctionName: string, title: string) {
  const address = `conditions-of-sale/${encodeURIComponent(auctionId)}/${encodeURIComponent(title)}`;
  const agreement = shared.forThisBidAndAnySubsequent({ auctionName: escapeHtml(auctionName) });
  return `<span class="conditions">${shared.byCheckingThisBox()}<a href="${escapeHtml(address)}">${escapeHtml(title)}</a>${agreement}.</span>`;
}

const htmlEntities: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
};

const escapeHtml = (text: string) =>
  text.replace(/[&<>"]/g, (character) => htmlEntities[character] ?? character);

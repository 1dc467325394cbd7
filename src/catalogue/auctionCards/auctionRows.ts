import { AuctionScreenSource } from '@/analytics/enums';
import { enumeration, type ValueOf } from '@/core/enumeration';
import type { DatedAuction } from './auctionDates';

/** Where a row of auctions is shown. */
export const AuctionsSnippetSource = enumeration('AUCTIONS_JUST_FOR_YOU', 'FYP', 'BROWSE');
export type AuctionsSnippetSource = ValueOf<typeof AuctionsSnippetSource>;

/** What the page of a sale that is opened from such a row tells of its way there. */
export const auctionPageSources: Record<AuctionsSnippetSource, AuctionScreenSource> = {
  FYP: AuctionScreenSource.MY_AUCTIONS_FYP,
  AUCTIONS_JUST_FOR_YOU: AuctionScreenSource.AUCTIONS_JUST_FOR_YOU,
  BROWSE: AuctionScreenSource.UPCOMING_AUCTIONS,
};

type Place = { name?: string; timezone?: string };
type AuctionPlace = Place & { displayLocation?: Place };

/** An auction as the rows of the home screen ask for it. */
export type AuctionOfRow = DatedAuction & {
  id: string;
  auctionId: string;
  title?: string;
  locationV2?: AuctionPlace;
  enrollmentStatus?: string;
};

/** The place that clients are to be told, which may differ from the one of the sale. */
export const getAuctionTimezoneAndLocation = (place: AuctionPlace | undefined) => ({
  location: place?.displayLocation?.name || place?.name || '',
  timezone: place?.displayLocation?.timezone || place?.timezone || '',
});

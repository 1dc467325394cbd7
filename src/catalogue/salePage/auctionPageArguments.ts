import type { AuctionScreenSource } from '@/analytics/enums';

/** What the page of a sale is drawn with. */
export type AuctionPageProps = {
  auction: { auctionId: string };
  componentId: string;
  source?: AuctionScreenSource;
};

import type { AuctionsScreenSource } from '@/analytics/enums';

/** The arguments with which the Auctions and the Search tab are opened. */
export const auctionsScreenArgs = (source: AuctionsScreenSource) => ({ source });

export const searchScreenArgs = (
  source: string,
  categoryName?: string,
  searchType?: string,
  topicHeader?: string,
  heroTitle?: string,
  heroLocation?: number,
) => ({ source, categoryName, searchType, topicHeader, heroTitle, heroLocation });

/** The arguments with which the Auctions and the Search tab are opened. */
export const auctionsScreenArgs = (source: string) => ({ source });

export const searchScreenArgs = (
  source: string,
  categoryName?: string,
  searchType?: string,
  topicHeader?: string,
  heroTitle?: string,
  heroLocation?: string,
) => ({ source, categoryName, searchType, topicHeader, heroTitle, heroLocation });

import {
  AuctionScreenSource,
  HeroContentType,
  HeroDestinationType,
  ProductViewedSource,
  SearchScreenSource,
} from '@/analytics/enums';
import { heroClickedEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { navigateToLot } from '@/lots/lotNavigation';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import { navigateToScreen } from '@/navigation/commands';
import { searchScreenArgs } from '@/navigation/tabArguments';
import { navigateToNativeScreenByURL } from '@/navigation/urlRouting';
import type { HeroItem } from './heroes';

/** Where on the page something was pressed. */
type HeroPlace = {
  contentType: HeroContentType;
  /** Of the hero, counted from 1. */
  position: number;
  screenId: string;
};

type Way = {
  destination: HeroDestinationType;
  /** What the item needs to name for the way to lead anywhere. */
  needs: 'tarnelId' | 'linkUrl' | 'name';
  open: (named: string, item: HeroItem, place: HeroPlace) => unknown;
};

/** Opens a search for everything of one department, artist or brand. */
const searchBy = (attribute: 'departments' | 'artists' | 'brands'): Way => ({
  destination: HeroDestinationType.SEARCH,
  needs: 'name',
  open: (name, { type, headline }, { contentType, position, screenId }) => {
    const { HERO, HERO_RELATED_CONTENT } = SearchScreenSource;
    const source = contentType === HeroContentType.IMAGE ? HERO : HERO_RELATED_CONTENT;
    return navigateToScreen('Search', screenId, {
      ...searchScreenArgs(source, name, type, undefined, headline, position),
      defaultSearch: { refinementList: { [attribute]: [name] } },
    });
  },
});

const ways: Record<string, Way> = {
  auction: {
    destination: HeroDestinationType.ADP,
    needs: 'tarnelId',
    open: (auctionId, { auctionType = '' }) =>
      navigateToAuction({
        auction: { auctionId, auctionType },
        source: AuctionScreenSource.HERO,
      }),
  },
  lot: {
    destination: HeroDestinationType.LDP,
    needs: 'tarnelId',
    open: (lotId, { tarnelId_auction: auctionId = '', auctionType = '' }) =>
      navigateToLot({ lotId, auctionId, auctionType, source: ProductViewedSource.HERO }),
  },
  external: {
    destination: HeroDestinationType.URL,
    needs: 'linkUrl',
    open: (url, _, { contentType }) => navigateToNativeScreenByURL(url, contentType),
  },
  department: searchBy('departments'),
  artist: searchBy('artists'),
  brand: searchBy('brands'),
};

/** Follows a press on a hero's picture or on something below it. */
export function openHero(item: HeroItem, place: HeroPlace): void {
  const way = ways[item.type ?? ''];
  const named = way && item[way.needs];
  if (!named) return;
  trackEvent(
    heroClickedEvent(
      place.contentType,
      place.position,
      item.headline ?? '',
      way.destination,
      way.needs === 'linkUrl' ? named : undefined,
    ),
  );
  void way.open(named, item, place);
}

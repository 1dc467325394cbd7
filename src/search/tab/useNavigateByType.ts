import { Keyboard } from 'react-native';
import { AuctionScreenSource, ProductViewedSource } from '@/analytics/enums';
import { searchResultClick } from '@/analytics/searchAnalytics';
import { isConnectionLost } from '@/core/connectionLost';
import { brightspotAuctionTypeToTarnelAuctionType } from '@/core/legacyAuctions';
import * as AppEnvironment from '@/core/settings/environment';
import { STORE_SEARCH_BUY_NOW_SHOWN } from '@/core/storageKeys';
import { getAuctionIdFromPath } from '@/core/urls';
import { contentNotFoundAlert } from '@/core/utilities';
import { SEARCH_RESULTS_HIT } from '@/core/vocabulary/appConstants';
import { StringConstants } from '@/localisation/stringConstants';
import { openRetailWebPage, retailItemViewed } from '@/lots/lotNavigation';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import { fetchAuctionFromSlug, navigateToTarnelLotFromURL } from '@/navigation/urlRouting';
import { useOnResume } from '@/navigation/useVisit';
import { navigateToOverview, navigateToWebView, openUrl } from '@/navigation/webPages';
import { onWebViewInteraction } from '@/navigation/webViewStore';
import { showAlert } from '@/platform/alert';
import { getItem, setItem } from '@/platform/keyValueStore';
import { canOpenAddress } from '@/platform/links';
import { arrivalTime } from '@/platform/secondPress';
import { getActiveFilters } from '../filters/refinedFacets';
import type { SearchState } from '../searchState';
import { getAuctionSlugFromUrl, isNonSlugTarnelAuctionUrl, type SearchHit } from './searchHit';
import { useSearchViewMode } from './searchViewMode';

const { TYPE } = SEARCH_RESULTS_HIT;

type HitWithPage = SearchHit & { url: string };

function typeOfSale({ auctionType = '' }: SearchHit) {
  try {
    return brightspotAuctionTypeToTarnelAuctionType(auctionType);
  } catch {
    return undefined;
  }
}

/** Sales that the app doesn't know have only their web page. */
async function openAuction(hit: HitWithPage): Promise<void> {
  const { url } = hit;
  if (url.includes(AppEnvironment.getBrightspotOverview())) {
    return navigateToOverview(url, onWebViewInteraction, false);
  }
  const auctionType = typeOfSale(hit);
  if (!auctionType) return openUrl(url);
  const source = AuctionScreenSource.SEARCH;
  const open = (auctionId: string) =>
    navigateToAuction({ auction: { auctionId, auctionType }, source });
  if (isNonSlugTarnelAuctionUrl(url)) return open(getAuctionIdFromPath(url));
  const answer = await fetchAuctionFromSlug(getAuctionSlugFromUrl(url), source);
  if (!answer) return;
  if (answer.ok) return open(answer.value.auction.auctionId);
  if (!isConnectionLost(answer.error)) return openUrl(url);
  showAlertBanner(StringConstants.errorNetwork());
}

/** Lots of sales before the app have only their web page, too. */
const openLot = ({ url, saleNumber }: HitWithPage): Promise<void> =>
  saleNumber && url.includes('.html')
    ? openUrl(url)
    : navigateToTarnelLotFromURL(url, ProductViewedSource.SEARCH);

async function openItem(hit: HitWithPage): Promise<void> {
  const { url, objectID: retailId, title = '' } = hit;
  if (!(await canOpenAddress(url))) return;
  void openRetailWebPage(url, retailId);
  retailItemViewed({ ...hit, retailId, title, source: ProductViewedSource.SEARCH });
}

/** The shop is in the browser: the first time, the client is asked before the app is left. */
async function openRetailItem(hit: HitWithPage): Promise<void> {
  const isKnown = await getItem(STORE_SEARCH_BUY_NOW_SHOWN).catch(() => undefined);
  if (isKnown === 'true') return openItem(hit);
  setItem(STORE_SEARCH_BUY_NOW_SHOWN, 'true').catch(() => undefined);
  showAlert(
    StringConstants.openInBrowser_string(),
    StringConstants.leaveAppVisitQuorlens_string(),
    [
      { text: StringConstants.cancel(), style: 'cancel' },
      { text: StringConstants.continue_string(), onPress: () => void openItem(hit) },
    ],
  );
}

const ways: Partial<Record<string, (hit: HitWithPage) => Promise<void>>> = {
  [TYPE.AUCTION]: openAuction,
  [TYPE.LOT]: openLot,
  [TYPE.BUY_NOW]: openRetailItem,
  [TYPE.PRIVATE_SALE]: openRetailItem,
};

const none = { objectID: '', time: 0 };
let lastPress = none;

/** Opens a hit wherever it is shown best: in the app, as a page in it, or in the browser. */
export function useNavigateByType(searchState: SearchState) {
  const viewMode = useSearchViewMode();
  useOnResume(() => {
    lastPress = none;
  });
  return (hit: SearchHit, index: number): void => {
    // A second tap on the same hit belongs to the first, unless the client has been there meanwhile.
    const { objectID } = hit;
    const time = performance.now();
    if (objectID === lastPress.objectID && time - lastPress.time < arrivalTime) return;
    lastPress = { objectID, time };
    // The box would keep it open over the page, and the term would not be among the last ones.
    Keyboard.dismiss();
    searchResultClick({
      searchKeyword: searchState.query ?? '',
      searchResultTitle: hit.title ?? '',
      searchResultPosition: index + 1,
      searchFilters: getActiveFilters(searchState),
      searchViewType: viewMode,
      searchResultCategory: hit.type,
    });
    const { url } = hit;
    if (!url) return contentNotFoundAlert();
    const open = ways[hit.type];
    if (open) void open({ ...hit, url });
    else navigateToWebView(url, onWebViewInteraction);
  };
}

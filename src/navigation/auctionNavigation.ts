import {
  FavoritesScreenTab,
  ManageInterestScreenTab,
  type AuctionsScreenSource,
} from '@/analytics/enums';
import { auctionRoomSource, pendingAuctionsArguments } from '@/analytics/waysIn';
import { configuration } from '@/core/settings/configuration';
import * as AppEnvironment from '@/core/settings/environment';
import { observable } from '@/core/stores/observable';
import { auctionRoomStagingDomain, prodDomain, TAB_NAME } from '@/core/vocabulary/constants';
import { StringConstants } from '@/localisation/stringConstants';
import { deviceInfo } from '@/platform/deviceInfo';
import { openAddress } from '@/platform/links';
import { navigateToModal, navigateToScreen, navigateToTab } from './commands';
import type { TopBarOptions } from './options';
import { navigationComponentName, TopBarTitle } from './topBar';

export { auctionRoomSource };

/** The tabs that the collections and the interests screens show, kept while other screens lead there. */
export const currentFavoritesScreenTab = observable<FavoritesScreenTab>(FavoritesScreenTab.OBJECTS);
export const currentManageInterestScreenTab = observable<ManageInterestScreenTab>(
  ManageInterestScreenTab.ALL,
);

export const buildType = deviceInfo.buildType;
export const isProdBuild = AppEnvironment.getHasBuildTypeRelease();

type KnownAuction = { auctionId: string; auctionType: string };

/** What the page of a sale is opened with; the older page knows its sale by the number. */
export type AuctionPageArguments = {
  auction: KnownAuction;
  saleNumber?: undefined;
  source?: string;
};
export type OlderSaleArguments = {
  saleNumber: string;
  auction?: KnownAuction;
  hasLots?: boolean;
  source?: string;
};

/** What the page of a lot is opened with. */
export type LotPageArguments = {
  auctionId: string;
  lotId: string;
  /** The page of the auction lies right below. */
  hasNavigatedFromAuction: boolean;
  auctionScreenComponentId?: string;
  source: string;
  useSafeProvider: false;
};

/** The pages' own bar takes the whole title area: the text is only read out. */
const titleOf = (
  title: string,
  name: string,
  passProps: Record<string, unknown>,
): TopBarOptions => ({
  title: TopBarTitle.make(title, undefined, TopBarTitle.makeComponent(name, 'fill', passProps)),
});

/** Opens the page of an auction, on the stack in front unless it is to be a modal. */
export function navigateToAuction(
  page: AuctionPageArguments | OlderSaleArguments,
  asModal = false,
): Promise<void> {
  const { saleNumber, auction } = page;
  const timedOrLive = auction?.auctionType === 'Live' ? 'LiveAuctionDetail' : 'TimedAuctionDetail';
  const name = saleNumber === undefined ? timedOrLive : 'AuctionDetail';
  const topBar = titleOf(StringConstants.auction(), navigationComponentName.AuctionTopBar, page);
  return asModal
    ? navigateToModal(name, page, false, topBar)
    : navigateToScreen(name, undefined, page, topBar);
}

type LotToOpen = {
  lotId: string;
  auctionId: string;
  auctionType: string;
  source?: string;
  hasNavigatedFromAuction?: boolean;
  forcePush?: boolean;
  auctionScreenComponentId?: string;
  /** The screen whose stack takes the page; without one, the stack in front does. */
  componentId?: string;
};

/** Opens the page of a lot. It is pushed unless the client comes from elsewhere and no push is forced. */
export function navigateToLot({
  lotId,
  auctionId,
  auctionType,
  source = '',
  hasNavigatedFromAuction = true,
  forcePush = false,
  auctionScreenComponentId,
  componentId,
}: LotToOpen): Promise<void> {
  const isTimedAuction = auctionType === 'Timed';
  const name = isTimedAuction ? 'TimedLotDetail' : 'LiveLotDetail';
  const page: LotPageArguments = {
    auctionId,
    lotId,
    hasNavigatedFromAuction,
    auctionScreenComponentId,
    source,
    useSafeProvider: false,
  };
  const title = StringConstants.lotDetail();
  const topBar = titleOf(title, navigationComponentName.TimedNavigationHeader, {
    auctionId,
    lotId,
    title,
    isTimedAuction,
  });
  return hasNavigatedFromAuction || forcePush
    ? navigateToScreen(name, componentId, page, topBar)
    : navigateToModal(name, page, false, topBar);
}

export const getParcelAuctionId = (): readonly string[] =>
  configuration.parcelSales[isProdBuild ? 'production' : 'staging'];

/** Sales by parcel are bid on in the house's web auction room. */
export const isParcelAuction = (auctionId: string): boolean =>
  getParcelAuctionId().includes(auctionId);

export const navigateToParcelAuctionRoom = (path: string): Promise<void> =>
  openAddress(`${isProdBuild ? prodDomain : auctionRoomStagingDomain}${path}/auctionroom`);

/** Selects the Auctions tab; its next screen event tells these arguments, once. */
export function navigateToAuctionsTab(passProps: { source: AuctionsScreenSource }): void {
  pendingAuctionsArguments.set(passProps);
  void navigateToTab(TAB_NAME.AUCTIONS);
}

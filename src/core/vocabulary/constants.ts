import type { ValueOf } from '../enumeration';
import { configuration } from '../settings/configuration';

export { getBidDepartmentContactForAuctionLocation } from './bidDepartments';

const { productionSite: site } = configuration;

/** Positions of the bottom tabs. */
export const TAB_NAME = { HOME: 0, AUCTIONS: 1, SEARCH: 2, FAVORITES: 3 } as const;
export type TabIndex = ValueOf<typeof TAB_NAME>;
export const tabIndex = (tab: keyof typeof TAB_NAME): TabIndex => TAB_NAME[tab];

const clientCarePhones: Partial<Record<string, string>> = configuration.clientCarePhones;
export type ClientCareCountry = keyof typeof configuration.clientCarePhones;

/** The telephone number of a country's client care; the Swiss one serves every other country. */
export const clientCareContactInfo = (country: string): string =>
  (Object.hasOwn(clientCarePhones, country) && clientCarePhones[country]) ||
  configuration.clientCarePhones.CH;

/** The kinds of build, as the device layer tells them. */
export const BuildType = { Debug: 'debug', Release: 'release', AppStore: 'appstore' } as const;

const hideById = (id: string) =>
  `(function(){var e=document.getElementById('${id}');if(e){e.style.display='none';}})();`;
export const hideFirstOfClass = (name: string) =>
  `(function(){var e=document.getElementsByClassName('${name}')[0];if(e){e.style.display='none';}})();`;

// Scripts for pages of the house's site. Their users join them and end with "true;".
export const hideTargetedPopups =
  hideById('NotificationOverlay') + hideById('ConsentManagerTarget');
export const hideQuorlensHeaderFooterJs =
  hideFirstOfClass('PageHeader') + hideFirstOfClass('QuorlensFooter');
export const hideAmpHeaderFooterJs =
  hideFirstOfClass('Page-header') + hideFirstOfClass('AmpFooter');

// Query parameters that tell the site that a page is shown in the app.
export const isMobileParam = 'is_mobile';
export const mobileAmpParams = (separator: string): string =>
  `${separator}is_mobile=true&_amp=false`;
export const appVersionParam = 'app_version';
export const appPlatformIOS = 'ios';
export const appPlatformAndroid = 'android';

export const enquiriesEmail = configuration.enquiriesEmail;
export const AccountMenu = {
  privacyPolicyUrl: `${site}/en/privacy-policy`,
  termsAndConditionsURL: `${site}/en/terms-conditions.html`,
  lotSymbolsURL: `${site}/en/key-to-lots-symbols.html`,
  contactUsEmail: enquiriesEmail,
} as const;
export const howParcelBiddingWorksUrl = `${site}/en/about/parcel-bidding`;
export const prodDomain = site;
export const auctionRoomStagingDomain = configuration.stagingWebFront;
export const playStoreDownloadUrl = configuration.playStore;
export const appStoreDownloadUrl = configuration.appStore;
export const appStoreReviewUrl = `${configuration.appStore}?action=write-review`;
export const codePushCurrentBranchDeploymentsUrl = configuration.updateBranches;
export const algoliaAppId = configuration.searchAppId;

/** The top-bar button that closes a modal web page. */
export const dismissModalButtonId = 'dismissModal';

export const iOSNotchSafeAreaTop = 44;
export const iOSNotchSafeAreaBottom = 34;
export const iOSOlderNonNotchSafeAreaHeight = 24;

/** Marks a lot that is offered without reserve. */
export const noReserveTag = 'NoReserve';

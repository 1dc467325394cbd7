import type { Words } from '@/core/enumeration';
import { AppLanguage } from '@/localisation/translations';
import { getUserId } from '@/session/user/analyticsUser';
import * as client from './client';
import type { Properties } from './eventProperties';
import { trackBidPlacedFacebook } from './facebook';
import { trackBidPlacedFirebase } from './firebase';
import * as labels from './labels';
import { mergedUserProperties } from './userProperties';

type Given<Keys extends string> = {
  [Key in Extract<Words<Keys>, keyof Properties>]?: Properties[Key];
};
/** A list that holds a key of no property is refused. */
type KeyList<Keys extends string> = [Words<Keys>] extends [keyof Properties | keyof typeof common]
  ? Keys
  : never;

export type ExtraProperties = Record<string, unknown>;

/** Whom an event is about. */
export type EventUser = { userId: string; traits: client.Traits };

// What every event carries for the whole run, once the stored language is known.
let common: { in_app?: true; language?: labels.Language } = {};

const analyticsLanguages: Record<AppLanguage, labels.Language> = {
  en: labels.language.English,
  fr: labels.language.French,
  is: labels.language.Icelandic,
  'zh-Hant': labels.language.TraditionalChinese,
  'zh-Cn': labels.language.SimplifiedChinese,
};

export const languageToAnalyticsLanguage = (code: AppLanguage): labels.Language =>
  analyticsLanguages[code];

export async function initSegment(language?: AppLanguage): Promise<void> {
  common = { in_app: true, language: language && languageToAnalyticsLanguage(language) };
}

/**
 * The identify follows the event that it goes with, once the user's traits have been gathered. They
 * are those of this moment, so a user who has left meanwhile gets none.
 */
export function setUserProperties(userId: string, traits: client.Traits): void {
  mergedUserProperties(traits).then(
    (merged) => {
      if (userId === getUserId()) client.identify(userId, merged);
    },
    () => {},
  );
}

const pick = (keys: string, given: object) => {
  const values: Record<string, unknown> = { ...common, ...given };
  return Object.fromEntries(keys.split(' ').map((key) => [key, values[key]]));
};

/** An event that says nothing of its user. */
const event =
  <Keys extends string>(name: string, keys: Keys & KeyList<Keys>) =>
  (given: Given<Keys>): void =>
    client.track(name, pick(keys, given));

/** An event that also renews what the services know of its user. */
const personalEvent =
  <Keys extends string>(name: string, keys: Keys & KeyList<Keys>) =>
  ({ userId, traits }: EventUser, given: Given<Keys>, extra?: ExtraProperties) => {
    setUserProperties(userId, traits);
    const properties = { ...pick(keys, given), ...extra };
    client.track(name, properties);
    return properties;
  };

export const placeBidButton = personalEvent(
  'Place Bid Button',
  'product_id sale_id lot_tarnel_id lot_name auction_id auction_name cta_text restricted_sale restricted_enrollment_period enrollment_status place_bid_origin sticky_navigation in_app language',
);
export const continueToConfirmBidButton = personalEvent(
  'Continue To Confirm Bid Button',
  'bid_amount bid_currency sale_id product_id restricted_sale restricted_enrollment_period enrollment_status in_app language',
);
export const placeMaximumBidButton = personalEvent(
  'Place Maximum Bid Button',
  'bid_amount bid_currency sale_id product_id in_app language',
);
export const quickBidButton = personalEvent(
  'Quick Bid Button',
  'bid_currency bid_amount sale_id product_id lot_tarnel_id lot_name auction_id auction_name in_app language',
);
const sendBidPlaced = personalEvent(
  'Bid Placed',
  'bid_amount bid_currency bid_result sale_id product_id lot_tarnel_id lot_name auction_id auction_name department_category bid_type in_app language',
);

/** Told to the services of advertisers as well. */
export function bidPlaced(...details: Parameters<typeof sendBidPlaced>): void {
  const properties = sendBidPlaced(...details);
  trackBidPlacedFirebase(properties);
  trackBidPlacedFacebook(properties);
}

export const contactUs = personalEvent(
  'Contact Us',
  'sale_id product_id contact_us_medium pagename in_app language',
);
export const auctionRoomEntered = personalEvent(
  'Auction Room Entered',
  'sale_id auction_name auction_id participant_type in_app language Source',
);
export const auctionRoomInteraction = personalEvent(
  'Auction Room Interaction',
  'participant_type bidding_interaction_type in_app language',
);
const sendAutochargeVisited = event(
  'Autocharge Webview Visited',
  'webview_url auction_id account_id sale_location in_app language',
);
export const autochargeWebviewVisited = (
  webviewUrl: string,
  auctionId: string,
  accountId: string,
  saleLocation: string,
): void =>
  sendAutochargeVisited({
    webview_url: webviewUrl,
    auction_id: auctionId,
    account_id: accountId,
    sale_location: saleLocation,
  });
export const loginToBid = event(
  'Login to Bid',
  'sale_id product_id lot_tarnel_id lot_name auction_id auction_name department_category in_app language',
);
export const productViewed = personalEvent(
  'Product Viewed',
  'sale_id product_id department_category digital_catalogue_content sale_type factsheet_id factsheet_name augmented_reality_enabled in_app language sale_status',
);
export const productListViewed = personalEvent(
  'Product List Viewed',
  'sale_id department_category sticky_navigation sale_type in_app language sale_status',
);
export const audioStreamingToggle = personalEvent(
  'Audio Streaming Toggle',
  'audio_streaming_toggle_to auction_id auction_name sale_id in_app language',
);
export const productInteraction = personalEvent(
  'Product Interaction',
  'sale_id product_id department_category product_interaction_type sticky_navigation in_app language',
);
export const itemFollowed = personalEvent(
  'Item Followed',
  'sale_id item_type follow_origin product_id sale_type sticky_navigation session in_app language action',
);
export const itemUnfollowed = personalEvent(
  'Item Unfollowed',
  'sale_id item_type follow_origin product_id sale_type sticky_navigation session in_app language action',
);
export const languageSelected = event('Language Selected', 'language_new in_app language');
export const registrationPendingMessageViewed = personalEvent(
  'Registration Pending Message Viewed',
  'sale_id product_id message_type bid_method intended_bid_amount intended_bid_currency in_app language',
);
export const augmentedRealityOpened = event(
  'Augmented Reality Opened',
  'sale_id product_id in_app language',
);
export const watchLot = personalEvent(
  'Watch Lot',
  'sale_id product_id days_to_close estimate_high estimate_low estimate_currency artist_maker_author in_app language',
);
export const authenticated = personalEvent('Authenticated', 'sso_login in_app language');

const navigatedKeys =
  'sale_id sale_type product_id department_category content_type previous_cta previous_pagename cmp_trackingcode auctionId in_app language';

/** A view of the screen and the step to it, with the same properties. */
export function navigated(
  { userId, traits }: EventUser,
  screenName: string,
  given: Given<typeof navigatedKeys>,
  extra?: ExtraProperties,
): void {
  setUserProperties(userId, traits);
  const properties = { ...pick(navigatedKeys, given), ...extra };
  client.screen(screenName, properties);
  client.track('Navigated', properties);
}

export const searchResultViewSwitched = personalEvent(
  'Search Result View Switched',
  'view_type in_app language',
);
export const searchInputActivated = event(
  'Search Input Activated',
  'pagename tabname in_app language',
);
export const searchFilterOpened = event('Search Filter Opened', 'search_keyword in_app language');
export const searchFilterCanceled = event('Search Filter Canceled', 'in_app language');
export const searchInitiated = event('Search Initiated', 'pagename tabname in_app language source');
export const searchResultClick = event(
  'Search Result Click',
  'search_keyword search_result_title search_result_position search_filters search_view_type search_result_category in_app language',
);
export const searchFilterApplied = event(
  'Search Filter Applied',
  'search_filters num_search_filters in_app language',
);
export const auctionFilterOpened = event(
  'Auction Calendar Filter Opened',
  'Source in_app language',
);
export const auctionFilterApplied = event(
  'Auction Calendar Filter Applied',
  'Source search_filters filter_types num_search_filters in_app language',
);
export const auctionFilterCanceled = event(
  'Auction Calendar Filter Canceled',
  'Source in_app language',
);
export const collectionViewed = personalEvent(
  'Collection Viewed',
  'collection_name sub_collection_name collection_url sub_collection_url in_app language',
);
export const idUploadClicked = personalEvent('Upload ID Clicked', 'in_app language');

export const accountDelete = (): void => client.track('Account deleted', { account_deleted: true });

/** Certain to come from the app, also before the stored language is known. */
export const auctionRegistrationCompleted = (
  auctionId: string,
  accountId: string,
  auctionType: string,
  paddleId = 0,
): void =>
  client.track('Auction Registration Completed', {
    auction_id: auctionId,
    account_id: accountId,
    auction_type: auctionType,
    paddle_id: paddleId,
    in_app: true,
  });

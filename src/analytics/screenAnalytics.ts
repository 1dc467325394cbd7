import { known } from '@/core/enumeration';
import type { AppLanguage } from '@/localisation/translations';
import {
  departmentNamesToCategory,
  getLotSessionId,
  getProductId,
  restrictedSaleProperties,
  type Restriction,
} from './analyticsStore';
import * as client from './client';
import { languageToAnalyticsLanguage } from './commonProperties';
import { type ExtraProperties, sendEvent, sendUserEvent } from './eventService';
import { trackBidPlacedFacebook } from './facebook';
import { trackBidPlacedFirebase } from './firebase';
import * as labels from './labels';
import { auctionRoomSource } from './waysIn';

/*
 * The older events, each from what its screen knows. Nothing is told of a test auction: the functions
 * that take `testRecord` stay silent when it is set.
 */

export type TrackedLot = {
  testRecord: boolean | undefined;
  sapAuctionSaleNumber: string | undefined;
  /** Older lots have texts, such as "12A". */
  lotNr: number | string | undefined;
};
type NamedLot = TrackedLot & {
  lotId: string;
  lotTitle: string | undefined;
  auctionId: string | undefined;
  auctionName: string | undefined;
};
type Money = { bidAmount: number; currency: string };

const product = ({ sapAuctionSaleNumber, lotNr }: TrackedLot) => ({
  sale_id: sapAuctionSaleNumber,
  product_id: getProductId(sapAuctionSaleNumber, lotNr),
});
const namedLot = (lot: NamedLot) => ({
  ...product(lot),
  lot_tarnel_id: lot.lotId,
  lot_name: lot.lotTitle,
  auction_id: lot.auctionId,
  auction_name: lot.auctionName,
});
const money = ({ bidAmount, currency }: Money) => ({
  bid_amount: bidAmount,
  bid_currency: currency,
});

/** Stays silent about test auctions. */
const ofRealSales =
  <Facts extends { testRecord?: boolean }>(send: (facts: Facts) => unknown) =>
  (facts: Facts): void => {
    if (!facts.testRecord) send(facts);
  };

// Bids

/** Told to the services of advertisers as well. */
export const bidPlaced = ofRealSales(
  (
    bid: NamedLot & Money & { bidResult: labels.BidResult; bidType: labels.BidType | undefined },
  ) => {
    const properties = sendUserEvent('Bid Placed', {
      ...namedLot(bid),
      ...money(bid),
      bid_result: bid.bidResult,
      bid_type: bid.bidType,
    });
    trackBidPlacedFirebase(properties);
    trackBidPlacedFacebook(properties);
  },
);

/** The same from labels: nothing is told of an outcome that has none. */
export function bidPlacedJs({
  bidResult,
  bidType,
  ...bid
}: NamedLot & Money & { bidResult: string; bidType: string }): void {
  const result = known(labels.bidResult, bidResult);
  if (result) bidPlaced({ ...bid, bidResult: result, bidType: known(labels.bidType, bidType) });
}

type EventLot = { lotId: string; lotNr?: number; title?: string };
type EventAuction = {
  auctionId: string;
  name?: string;
  sapAuctionSaleNumber?: string;
  testRecord?: boolean;
};

/** What events tell of a lot and its auction. */
export const eventFactsOf = (auction: EventAuction, lot: EventLot): NamedLot => ({
  testRecord: auction.testRecord,
  sapAuctionSaleNumber: auction.sapAuctionSaleNumber,
  auctionId: auction.auctionId,
  auctionName: auction.name,
  lotId: lot.lotId,
  lotNr: lot.lotNr,
  lotTitle: lot.title,
});

/** Tells of a bid on one of the auction's lots. */
export function bidPlacedHelper(
  auction: (EventAuction & { currency?: string; lots: readonly EventLot[] }) | undefined,
  lotId: string,
  bidAmount: number,
  bidResult: labels.BidResult,
  bidType: labels.BidType,
): void {
  const lot = auction?.lots.find((each) => each.lotId === lotId);
  if (!auction || !lot) return;
  const { currency = '' } = auction;
  bidPlaced({ ...eventFactsOf(auction, lot), bidAmount, currency, bidResult, bidType });
}

export const placeBidButtonJs = ofRealSales(
  (press: NamedLot & Restriction & { ctaText: string | undefined }) =>
    sendUserEvent('Place Bid Button', {
      ...namedLot(press),
      ...restrictedSaleProperties(press),
      cta_text: press.ctaText,
    }),
);

export const quickBidButton = ofRealSales((bid: NamedLot & Money) =>
  sendUserEvent('Quick Bid Button', { ...namedLot(bid), ...money(bid) }),
);

export const placeMaximumBidButton = ofRealSales((bid: TrackedLot & Money) =>
  sendUserEvent('Place Maximum Bid Button', { ...product(bid), ...money(bid) }),
);

export const continueToConfirmBidButtonJs = ofRealSales((bid: TrackedLot & Money & Restriction) =>
  sendUserEvent('Continue To Confirm Bid Button', {
    ...product(bid),
    ...money(bid),
    ...restrictedSaleProperties(bid),
  }),
);

export const loginToBid = ofRealSales(
  (press: NamedLot & { departmentCategory: string | undefined }) =>
    sendEvent('Login to Bid', {
      ...namedLot(press),
      department_category: press.departmentCategory,
    }),
);

export const registrationPendingMessageViewed = (message: {
  sapAuctionSaleNumber: string | undefined;
  lotNr: number | undefined;
  messageType: labels.MessageType | undefined;
  bidMethod: labels.BidMethod | undefined;
  intendedBidAmount?: number;
  intendedBidCurrency?: string;
}): void => {
  const { sapAuctionSaleNumber, lotNr } = message;
  sendUserEvent('Registration Pending Message Viewed', {
    sale_id: sapAuctionSaleNumber,
    product_id: lotNr === undefined ? undefined : getProductId(sapAuctionSaleNumber, lotNr),
    message_type: message.messageType,
    bid_method: message.bidMethod,
    intended_bid_amount: message.intendedBidAmount,
    intended_bid_currency: message.intendedBidCurrency,
  });
};

export const idUploadClicked = (): void => void sendUserEvent('Upload ID Clicked');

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

export const autochargeWebviewVisited = (
  webviewUrl: string,
  auctionId: string,
  accountId: string,
  saleLocation: string,
): void =>
  sendEvent('Autocharge Webview Visited', {
    webview_url: webviewUrl,
    auction_id: auctionId,
    account_id: accountId,
    sale_location: saleLocation,
  });

// The auction room

type Room = {
  testRecord: boolean | undefined;
  auctionId: string;
  auctionName: string | undefined;
  saleId: string | undefined;
};
const room = ({ auctionId, auctionName, saleId }: Room) => ({
  auction_id: auctionId,
  auction_name: auctionName,
  sale_id: saleId,
});

export const auctionRoomEntered = ofRealSales(
  (entry: Room & { participantType: labels.ParticipantType }) =>
    sendUserEvent('Auction Room Entered', {
      ...room(entry),
      participant_type: entry.participantType,
      Source: auctionRoomSource.get(),
    }),
);

export const auctionRoomInteraction = ofRealSales(
  (interaction: {
    testRecord: boolean | undefined;
    participantType: labels.ParticipantType;
    biddingInteractionType: labels.BiddingInteractionType;
  }) =>
    sendUserEvent('Auction Room Interaction', {
      participant_type: interaction.participantType,
      bidding_interaction_type: interaction.biddingInteractionType,
    }),
);

export const audioStreamingToggle = ofRealSales(
  (change: Room & { toggleTo: labels.AudioStreamToggle; toggleState: labels.AudioStreamToggle }) =>
    sendUserEvent(
      'Audio Streaming Toggle',
      { ...room(change), audio_streaming_toggle_to: change.toggleTo },
      { traits: { audio_stream_toggle: change.toggleState } },
    ),
);

// Lots and lists of lots

type Extra = { additionalEventProperties?: ExtraProperties; saleStatus?: string };

export const productViewed = ofRealSales(
  (
    view: TrackedLot &
      Extra & { departmentNames: readonly string[]; augmentedRealityEnabled?: boolean },
  ) =>
    sendUserEvent(
      'Product Viewed',
      {
        ...product(view),
        department_category: departmentNamesToCategory(view.departmentNames),
        digital_catalogue_content: false,
        augmented_reality_enabled: view.augmentedRealityEnabled,
        sale_status: view.saleStatus,
      },
      { extra: view.additionalEventProperties },
    ),
);

export const productListViewed = ofRealSales(
  (view: Omit<TrackedLot, 'lotNr'> & Extra & { departmentNames: readonly string[] }) =>
    sendUserEvent(
      'Product List Viewed',
      {
        sale_id: view.sapAuctionSaleNumber,
        department_category: departmentNamesToCategory(view.departmentNames),
        sale_status: view.saleStatus,
      },
      { extra: view.additionalEventProperties },
    ),
);

/** Pages of sales know it by this name. */
export const productListViewedJs = productListViewed;

export const productIneraction = ofRealSales(
  (
    interaction: TrackedLot & {
      departmentCategory: string | undefined;
      productInteractionType: labels.ProductInteractionType;
    },
  ) =>
    sendUserEvent('Product Interaction', {
      ...product(interaction),
      department_category: interaction.departmentCategory,
      product_interaction_type: interaction.productInteractionType,
    }),
);

export const productInteractionAlternativeImage = (
  lot: TrackedLot & { departmentCategory: string | undefined },
): void =>
  productIneraction({
    ...lot,
    productInteractionType: labels.productInteractionType.ClickAlternativeImage,
  });

type Followed = { itemType: labels.ItemType; followOrigin: labels.FollowOrigin | undefined };
type FollowedOfSale = Followed & TrackedLot & { saleType?: string; sessionIndex?: number };
/** A heart knows nothing of its item but the id. */
type QuicklySaved = Followed & { testRecord?: undefined; productId: string; action: string };

const followed = (item: FollowedOfSale | QuicklySaved) => ({
  item_type: item.itemType,
  follow_origin: item.followOrigin,
  ...('productId' in item
    ? { product_id: item.productId, action: item.action }
    : {
        sale_id: item.sapAuctionSaleNumber,
        product_id: item.lotNr === undefined ? undefined : product(item).product_id,
        sale_type: item.saleType,
        session: getLotSessionId(item.sessionIndex, item.saleType),
      }),
});

export const itemFollowed = ofRealSales((item: FollowedOfSale | QuicklySaved) =>
  sendUserEvent('Item Followed', followed(item)),
);
export const itemUnfollowed = ofRealSales((item: FollowedOfSale | QuicklySaved) =>
  sendUserEvent('Item Unfollowed', followed(item)),
);

export const contactUs = ofRealSales(
  (contact: TrackedLot & { pageName: string; contactUsMedium: string }) =>
    sendUserEvent('Contact Us', {
      ...product(contact),
      pagename: contact.pageName,
      contact_us_medium: contact.contactUsMedium,
    }),
);

export const augmentedRealityOpened = ofRealSales((lot: TrackedLot) =>
  sendEvent('Augmented Reality Opened', product(lot)),
);

export const watchLot = ofRealSales(
  (lot: {
    testRecord: boolean | undefined;
    saleId?: string;
    productId?: string;
    daysToClose: number | undefined;
    estimateHigh?: number;
    estimateLow?: number;
    estimateCurrency?: string;
    artistMakerAuthor: string | undefined;
  }) =>
    sendUserEvent('Watch Lot', {
      sale_id: lot.saleId,
      product_id: lot.productId,
      days_to_close: lot.daysToClose,
      estimate_high: lot.estimateHigh,
      estimate_low: lot.estimateLow,
      estimate_currency: lot.estimateCurrency,
      artist_maker_author: lot.artistMakerAuthor,
    }),
);

// The account

export const languageSelected = (language: AppLanguage): void =>
  sendEvent('Language Selected', { language_new: languageToAnalyticsLanguage(language) });

export const accountDelete = (): void => client.track('Account deleted', { account_deleted: true });

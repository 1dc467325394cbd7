import { known } from '@/core/enumeration';
import { getUserId } from '@/session/user/analyticsUser';
import {
  currentUser,
  departmentNamesToCategory,
  getLotSessionId,
  getProductId,
  restrictedSaleProperties,
  type Restriction,
} from './analyticsStore';
import * as Events from './eventService';
import * as labels from './labels';
import { auctionRoomSource } from './waysIn';

/*
 * The older events, each from what its screen knows. Nothing is told of a test auction: the functions
 * that take `testRecord` stay silent when it is set.
 */

type Lot = {
  testRecord: boolean | undefined;
  sapAuctionSaleNumber: string | undefined;
  lotNr: number | undefined;
};
type NamedLot = Lot & {
  lotId: string;
  lotTitle: string | undefined;
  auctionId: string | undefined;
  auctionName: string | undefined;
};
type Money = { bidAmount: number; currency: string };

const product = ({ sapAuctionSaleNumber, lotNr }: Lot) => ({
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
  <Facts extends { testRecord: boolean | undefined }>(send: (facts: Facts) => unknown) =>
  (facts: Facts): void => {
    if (!facts.testRecord) send(facts);
  };

// Bids

export const bidPlaced = ofRealSales(
  (bid: NamedLot & Money & { bidResult: labels.BidResult; bidType: labels.BidType | undefined }) =>
    Events.bidPlaced(currentUser(), {
      ...namedLot(bid),
      ...money(bid),
      bid_result: bid.bidResult,
      bid_type: bid.bidType,
    }),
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

type BidAuction = {
  auctionId: string;
  name?: string;
  currency?: string;
  sapAuctionSaleNumber?: string;
  testRecord?: boolean;
  lots: readonly { lotId: string; lotNr?: number; title?: string }[];
};

/** Tells of a bid on one of the auction's lots. */
export function bidPlacedHelper(
  auction: BidAuction | undefined,
  lotId: string,
  bidAmount: number,
  bidResult: labels.BidResult,
  bidType: labels.BidType,
): void {
  const lot = auction?.lots.find((each) => each.lotId === lotId);
  if (!auction || !lot) return;
  const { testRecord, sapAuctionSaleNumber, auctionId, name, currency = '' } = auction;
  bidPlaced({
    testRecord,
    sapAuctionSaleNumber,
    auctionId,
    auctionName: name,
    lotId,
    lotNr: lot.lotNr,
    lotTitle: lot.title,
    bidAmount,
    currency,
    bidResult,
    bidType,
  });
}

export const placeBidButtonJs = ofRealSales(
  (press: NamedLot & Restriction & { ctaText: string | undefined }) =>
    Events.placeBidButton(currentUser(), {
      ...namedLot(press),
      ...restrictedSaleProperties(press),
      cta_text: press.ctaText,
    }),
);

export const quickBidButton = ofRealSales((bid: NamedLot & Money) =>
  Events.quickBidButton(currentUser(), { ...namedLot(bid), ...money(bid) }),
);

export const placeMaximumBidButton = ofRealSales((bid: Lot & Money) =>
  Events.placeMaximumBidButton(currentUser(), { ...product(bid), ...money(bid) }),
);

export const continueToConfirmBidButtonJs = ofRealSales((bid: Lot & Money & Restriction) =>
  Events.continueToConfirmBidButton(currentUser(), {
    ...product(bid),
    ...money(bid),
    ...restrictedSaleProperties(bid),
  }),
);

export const loginToBid = ofRealSales(
  (press: NamedLot & { departmentCategory: string | undefined }) =>
    Events.loginToBid({ ...namedLot(press), department_category: press.departmentCategory }),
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
  Events.registrationPendingMessageViewed(currentUser(), {
    sale_id: sapAuctionSaleNumber,
    product_id: lotNr === undefined ? undefined : getProductId(sapAuctionSaleNumber, lotNr),
    message_type: message.messageType,
    bid_method: message.bidMethod,
    intended_bid_amount: message.intendedBidAmount,
    intended_bid_currency: message.intendedBidCurrency,
  });
};

export const idUploadClicked = (): void => void Events.idUploadClicked(currentUser(), {});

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
    Events.auctionRoomEntered(currentUser(), {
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
    Events.auctionRoomInteraction(currentUser(), {
      participant_type: interaction.participantType,
      bidding_interaction_type: interaction.biddingInteractionType,
    }),
);

export const audioStreamingToggle = ofRealSales(
  (change: Room & { toggleTo: labels.AudioStreamToggle; toggleState: labels.AudioStreamToggle }) =>
    Events.audioStreamingToggle(
      { userId: getUserId(), traits: { audio_stream_toggle: change.toggleState } },
      { ...room(change), audio_streaming_toggle_to: change.toggleTo },
    ),
);

// Lots and lists of lots

type Extra = { additionalEventProperties?: Events.ExtraProperties; saleStatus?: string };

export const productViewed = ofRealSales(
  (view: Lot & Extra & { departmentNames: readonly string[]; augmentedRealityEnabled?: boolean }) =>
    Events.productViewed(
      currentUser(),
      {
        ...product(view),
        department_category: departmentNamesToCategory(view.departmentNames),
        digital_catalogue_content: false,
        augmented_reality_enabled: view.augmentedRealityEnabled,
        sale_status: view.saleStatus,
      },
      view.additionalEventProperties,
    ),
);

export const productListViewed = ofRealSales(
  (view: Omit<Lot, 'lotNr'> & Extra & { departmentNames: readonly string[] }) =>
    Events.productListViewed(
      currentUser(),
      {
        sale_id: view.sapAuctionSaleNumber,
        department_category: departmentNamesToCategory(view.departmentNames),
        sale_status: view.saleStatus,
      },
      view.additionalEventProperties,
    ),
);

export const productIneraction = ofRealSales(
  (
    interaction: Lot & {
      departmentCategory: string | undefined;
      productInteractionType: labels.ProductInteractionType;
    },
  ) =>
    Events.productInteraction(currentUser(), {
      ...product(interaction),
      department_category: interaction.departmentCategory,
      product_interaction_type: interaction.productInteractionType,
    }),
);

export const productInteractionAlternativeImage = (
  lot: Lot & { departmentCategory: string | undefined },
): void =>
  productIneraction({
    ...lot,
    productInteractionType: labels.productInteractionType.ClickAlternativeImage,
  });

type FollowedItem = Lot & {
  itemType: labels.ItemType;
  followOrigin: labels.FollowOrigin | undefined;
  saleType?: string;
  sessionIndex?: number;
};
const followed = (item: FollowedItem) => ({
  sale_id: item.sapAuctionSaleNumber,
  product_id: item.lotNr === undefined ? undefined : product(item).product_id,
  item_type: item.itemType,
  follow_origin: item.followOrigin,
  sale_type: item.saleType,
  session: getLotSessionId(item.sessionIndex, item.saleType),
});

export const itemFollowed = ofRealSales((item: FollowedItem) =>
  Events.itemFollowed(currentUser(), followed(item)),
);
export const itemUnfollowed = ofRealSales((item: FollowedItem) =>
  Events.itemUnfollowed(currentUser(), followed(item)),
);

export const contactUs = ofRealSales(
  (contact: Lot & { pageName: string; contactUsMedium: string }) =>
    Events.contactUs(currentUser(), {
      ...product(contact),
      pagename: contact.pageName,
      contact_us_medium: contact.contactUsMedium,
    }),
);

export const augmentedRealityOpened = ofRealSales((lot: Lot) =>
  Events.augmentedRealityOpened(product(lot)),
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
    Events.watchLot(currentUser(), {
      sale_id: lot.saleId,
      product_id: lot.productId,
      days_to_close: lot.daysToClose,
      estimate_high: lot.estimateHigh,
      estimate_low: lot.estimateLow,
      estimate_currency: lot.estimateCurrency,
      artist_maker_author: lot.artistMakerAuthor,
    }),
);

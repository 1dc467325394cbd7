import { isLead, type OwnBid } from '@/auction/ownBids';
import { ColorPalette } from '@/core/colors';
import { UserBidState } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';

export const noBreak = '\u00A0';

export const UserBidStateExtension = {
  /** The lot was withdrawn after the client had bid on it. */
  Withdrawn: 'Withdrawn',
  /** The client led, and the house could not confirm that lately. */
  Unconfirmed: 'Unconfirmed',
} as const;

type Look = {
  text: () => string;
  style?: { backgroundColor: string; color?: string };
};

const outbid: Look = {
  text: StringConstants.bidStatuStringOutBid,
  style: { backgroundColor: ColorPalette.orange20 },
};
const leading: Look = {
  text: StringConstants.bidStatuStringHighBid,
  style: { backgroundColor: ColorPalette.green20 },
};
const onTurquoise = { backgroundColor: ColorPalette.turq60, color: ColorPalette.white };

const looks: Record<UserBidState | keyof typeof UserBidStateExtension, Look> = {
  [UserBidState.Outbid]: outbid,
  [UserBidState.BidAheadOfYou]: outbid,
  [UserBidState.MaxBid]: leading,
  [UserBidState.CurrentBid]: leading,
  [UserBidState.ReserveNotMet]: {
    text: StringConstants.reserveNotMet,
    style: { backgroundColor: ColorPalette.grey20 },
  },
  [UserBidState.Absentee]: { text: StringConstants.bidStatuStringAbsentee, style: onTurquoise },
  [UserBidState.IrrevocableBid]: {
    text: StringConstants.bidStatusStringYourIrrevocableBid,
    style: onTurquoise,
  },
  [UserBidState.Won]: {
    text: StringConstants.bidStatuStringWon,
    style: { backgroundColor: ColorPalette.gold60 },
  },
  [UserBidState.Lost]: {
    text: StringConstants.bidStatuStringLost,
    style: { backgroundColor: ColorPalette.red20 },
  },
  [UserBidState.Cancelled]: { text: () => '' },
  [UserBidStateExtension.Unconfirmed]: { text: () => '' },
  [UserBidStateExtension.Withdrawn]: {
    // English in every language.
    text: () => 'Lot withdrawn',
    style: { backgroundColor: ColorPalette.grey20, color: ColorPalette.grey100 },
  },
};

const lookOf = (state: string): Look | undefined =>
  Object.hasOwn(looks, state) ? looks[state as keyof typeof looks] : undefined;

/** How the client stands on a lot, in words; nothing for a state that the app doesn't know. */
export const getBidLabelText = (state: string): string | undefined => lookOf(state)?.text();

export const getBidLabelTextStyles = (state: string) => lookOf(state)?.style;

/** What the label is to tell of a bid. A lead that the house could not confirm is not claimed. */
export function shownBidState(
  { bidState = '', withdrawnState }: Pick<OwnBid, 'bidState' | 'withdrawnState'>,
  isStale = false,
): string {
  if (withdrawnState?.state === 'Withdrawn') return UserBidStateExtension.Withdrawn;
  return isStale && isLead(bidState) ? UserBidStateExtension.Unconfirmed : bidState;
}

type NamedLot = { title?: string; creators: readonly { displayName: string }[] };

/** A lot goes by its creators in sales that are ordered by them. */
export const getBidLotTitle = ({ title, creators }: NamedLot, useCreatorSplit = false): string =>
  (useCreatorSplit && creators.map(({ displayName }) => displayName).join(', ')) || title || '';

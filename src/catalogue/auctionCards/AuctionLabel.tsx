import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import type { DateInput } from '@/core/dates';
import { useClock } from '@/core/useClock';
import { AuctionState, AuctionType } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { Label } from '@/ui/Label';
import { hasDayLeft } from './auctionDates';

type AuctionLabelProps = {
  auctionType?: string;
  auctionState?: string;
  /** When the first lot of a timed auction closes. */
  startsToClose?: DateInput;
  style?: StyleProp<ViewStyle>;
};

type Look = { text: () => string; style: TextStyle };

const { white } = ColorPalette;

const looks = {
  previewSale: {
    text: StringConstants.auctionsLabelsPreviewSale,
    style: { color: white, backgroundColor: ColorPalette.black },
  },
  acceptingBids: {
    text: StringConstants.auctionsLabelsAcceptingBids,
    style: { backgroundColor: ColorPalette.green20 },
  },
  closingSoon: {
    text: StringConstants.closingSoon,
    style: { backgroundColor: ColorPalette.orange20 },
  },
  live: {
    text: () => `• ${StringConstants.auctionsLabelsLive()}`,
    style: { color: white, backgroundColor: ColorPalette.red60 },
  },
  lotsAreClosing: {
    text: StringConstants.auctionsLabelsLotsAreClosing,
    style: { backgroundColor: ColorPalette.red20 },
  },
  closed: {
    text: StringConstants.auctionsLabelsClosed,
    style: { backgroundColor: ColorPalette.grey80 },
  },
} satisfies Record<string, Look>;

const ofLive: Partial<Record<string, Look>> = {
  [AuctionState.Published]: looks.previewSale,
  [AuctionState.Opened]: looks.acceptingBids,
  [AuctionState.Live]: looks.live,
  [AuctionState.Closed]: looks.closed,
};
const ofTimed: Partial<Record<string, Look>> = {
  [AuctionState.Published]: looks.previewSale,
  [AuctionState.Opened]: looks.closingSoon,
  [AuctionState.Closing]: looks.lotsAreClosing,
  [AuctionState.Closed]: looks.closed,
};

/** Only "Timed" goes by the table of timed auctions: one without a type may be live. */
function lookOf(props: AuctionLabelProps, time: number) {
  const { auctionType, auctionState = '', startsToClose } = props;
  if (auctionType !== AuctionType.Timed) return ofLive[auctionState];
  const hasTime = auctionState === AuctionState.Opened && hasDayLeft(startsToClose, time);
  return hasTime ? looks.acceptingBids : ofTimed[auctionState];
}

/** Tells the state of an auction. One without a label keeps its place, empty. */
export function AuctionLabel(props: AuctionLabelProps) {
  const look = lookOf(props, useClock(60_000));
  return (
    <Label
      labelText={look?.text()}
      textStyles={look?.style}
      containerStyles={[{ padding: 0 }, props.style]}
    />
  );
}

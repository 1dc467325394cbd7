/*
 * Shows the page that ends a bid, in one of two variants: the bid was placed, or a request went to
 * the bid department. A flag in the arguments picks the component for the middle of the page, and
 * both variants build on the same title, line and amount pieces. The cross and the step back both
 * end in `onClose`, so closing is left to the caller.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { getBidDepartmentContactForAuctionLocation } from '@/core/vocabulary/bidDepartments';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useBackHandler } from '@/navigation/screenLifecycle';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { formatAmount } from '@/utils';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    BidSuccessModal: {
      /** The amount of the bid. */
      currentBid: number;
      currency: string;
      /** The client's paddle in the sale. */
      paddleId?: number;
      /**
       * Used to look up the bid department; if it is missing, the lookup gets an empty string.
       */
      auctionLocation?: string;
      /** The bid department was asked to make the bid, since none is taken in advance. */
      isAdvanceAbsenteeBidTypeDisabled: boolean;
      /** Further lots of a parcel were asked for, so many. */
      hasAdditionalLots?: boolean;
      /**
       * Read only when `hasAdditionalLots` is true; a missing number then counts as 0.
       */
      additionalParcelLotsSelected?: number;
      /**
       * Has to close the screen itself, given its id: neither the cross nor the step back does
       * anything else here.
       */
      onClose: (componentId: string) => void;
    };
  }
}

const texts = textsOf('BidSuccessModal');

/** Confirms that the house has a bid, or that its bid department was asked to make it. */
export function BidSuccessModal(props: ScreenProps<'BidSuccessModal'>) {
  // The paddle line below is left out only for `undefined`, so a paddle numbered 0 would still be
  // told.
  const { componentId, paddleId, onClose } = props;
  // Both candidates are defined at module level, so the chosen one stays the same component
  // between renders and React does not mount it anew.
  const Confirmation = props.isAdvanceAbsenteeBidTypeDisabled
    ? BidRequestConfirm
    : BidPlacedConfirm;
  // A step back must not lead to the button that has just placed the bid.
  useBackHandler(() => {
    onClose(componentId);
    // As with React Native's own back handler, true means that the step back has been dealt with,
    // so the usual navigation does not follow.
    return true;
  });
  return (
    <SafeAreaView style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <Image source={ImageTable.bidCheckmark} style={styles.checkMark} />
        <Confirmation {...props} />
        {paddleId !== undefined && <Line>{texts.yourPaddleForThisSale_string({ paddleId })}</Line>}
      </ScrollView>
      <Touchable
        style={styles.close}
        hitSlop={12}
        accessibilityLabel={StringConstants.close()}
        onPress={() => onClose(componentId)}
      >
        <Image source={ImageTable.closeX} style={styles.cross} tintColor={color.black90} />
      </Touchable>
    </SafeAreaView>
  );
}

type Bid = ScreenProps<'BidSuccessModal'>;

/**
 * The location is taken out of the props for the lookup, and the remaining ones go on to `Amount`.
 * Just the first entry of the contact is needed, the one that the text names.
 */
function BidRequestConfirm({ auctionLocation = '', ...bid }: Bid) {
  const [bidEmail] = getBidDepartmentContactForAuctionLocation(auctionLocation);
  return (
    <>
      <Title>{texts.bidRequestSent_string()}</Title>
      <Line>{texts.yourRequestToBidHasBeenSent_string({ bidEmail })}</Line>
      <Amount {...bid} />
    </>
  );
}

/**
 * Whether the note on further lots appears depends on `hasAdditionalLots` alone, not on the
 * number. It is set in size 14 against the 16 that `Line` uses by default.
 */
const BidPlacedConfirm = ({ hasAdditionalLots, additionalParcelLotsSelected = 0, ...bid }: Bid) => (
  <>
    <Title>{StringConstants.bidPlaced()}</Title>
    <Line>{StringConstants.youPlacedAMaxiumBidOf()}</Line>
    <Amount {...bid} />
    {hasAdditionalLots && (
      <Line size={14}>
        {texts.additionalLotParcelInfo_string({ lotsSelected: additionalParcelLotsSelected })}
      </Line>
    )}
  </>
);

const Title = ({ children }: { children: string }) => (
  <AppText size={24} font="BentonSansMedium" role="heading" style={styles.title}>
    {children}
  </AppText>
);

const Line = ({ children, size = 16 }: { children: string; size?: number }) => (
  <AppText size={size} style={styles.line}>
    {children}
  </AppText>
);

/**
 * Needs two of the screen's props; the variants spread the rest of theirs into it, and those are
 * ignored.
 */
const Amount = ({ currentBid, currency }: Pick<Bid, 'currentBid' | 'currency'>) => (
  <AppText size={32} font="BentonSansMedium" style={styles.amount}>
    {`${formatAmount(currentBid)} ${currency}`}
  </AppText>
);

/**
 * `flexGrow: 1` lets short content be centred in the page while longer content can still scroll.
 * The cross is positioned absolutely, so it stays in its corner whatever the content does.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  close: { position: 'absolute', top: 48, right: 16 },
  cross: { width: 20, height: 20 },
  checkMark: { width: 106, height: 106 },
  title: { marginTop: 40, textAlign: 'center' },
  line: { marginTop: 16, maxWidth: 420, lineHeight: 24, textAlign: 'center' },
  amount: { marginTop: 16, textAlign: 'center' },
});

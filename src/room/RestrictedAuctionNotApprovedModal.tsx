/*
 * Adds a modal's parameters to the navigation types and draws its page: a closing cross, a
 * scrolling body and a button at the foot. The restriction reason picks the body:
 * 'IdAgentException' brings the message for bidding agents, anything else the general content,
 * which gets only the location and a title. The cross and the button both call onClose, so the
 * page doesn't navigate by itself.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { NotApprovedForBiddingContent } from '@/bidding/dialogs/NotApprovedForBiddingContent';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import type { ScreenProps } from '@/navigation/screenArguments';
import { AppText } from '@/ui/AppText';
import { ImageTable } from '@/ui/images';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { toCapitals } from '@/utils';
import { BiddingAgentPendingMessage } from './BiddingAgentPendingMessage';

/**
 * Merges into the interface of the navigation module, so that ScreenProps knows this screen by its
 * name. A field that is added here has to be passed by enrol in accountSteps as well.
 */
declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    RestrictedAuctionNotApprovedModal: {
      auctionLocation: string;
      /**
       * The reviewReason of the registration. It is compared with one string only, so a reason
       * such as 'Unknown' leads to the general content.
       */
      restrictionReason: string;
      /**
       * Empty, like the sale number, when the store doesn't know the auction as the page is
       * opened.
       */
      auctionTitle: string;
      auctionSaleNumber: string;
      /** The account with which the client wants to bid, by its label. */
      accountInfo: string;
      /**
       * Enrol passes a function that pops back to the room's screen.
       */
      onClose: () => void;
    };
  }
}

const texts = textsOf('RestrictedAuctionNotApprovedModalFull');

/** Tells why no bid was placed when the house has to look at a registration first. */
export function RestrictedAuctionNotApprovedModal({
  restrictionReason,
  onClose,
  ...sale
}: ScreenProps<'RestrictedAuctionNotApprovedModal'>) {
  // What is left in sale after the two named props goes whole to the agent message.
  return (
    <SafeAreaView style={styles.page}>
      <Touchable
        style={styles.close}
        hitSlop={12}
        accessibilityLabel={StringConstants.close()}
        onPress={onClose}
      >
        <Image source={ImageTable.closeX} style={styles.icon} tintColor={color.black90} />
      </Touchable>
      <ScrollView contentContainerStyle={styles.content}>
        {restrictionReason === 'IdAgentException' ? (
          <BiddingAgentPendingMessage {...sale} />
        ) : (
          <View>
            <NotApprovedForBiddingContent
              auctionLocation={sale.auctionLocation}
              modalTitle={texts.bidNotPlaced()}
            />
          </View>
        )}
      </ScrollView>
      <Touchable style={styles.button} onPress={onClose}>
        <AppText font="BentonSansMedium" color={color.navyBlue} style={styles.label}>
          {toCapitals(StringConstants.iUnderstand())}
        </AppText>
      </Touchable>
    </SafeAreaView>
  );
}

/**
 * flexGrow lets short content fill the height between cross and button, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1, padding: 16, backgroundColor: color.white },
  close: { alignSelf: 'flex-start', marginTop: 32 },
  icon: { width: 20, height: 20 },
  content: { flexGrow: 1, paddingBottom: 24 },
  button: {
    padding: 12,
    marginBottom: 8,
    alignItems: 'center',
    borderWidth: 1.5,
    borderRadius: 4,
    borderColor: color.navyBlue,
  },
  label: { letterSpacing: 0.2, lineHeight: 20, marginVertical: 8 },
});

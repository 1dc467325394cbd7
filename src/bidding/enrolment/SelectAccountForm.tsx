/*
 * Collects what a signed-in client must declare for a live sale: for whom they bid, the account
 * and the agreements. The state lives in useEnrolment, whose values and handlers are passed to the
 * child components. The button stays disabled until all is in order; a tap then checks the payment
 * method and hands the choice to onSelect.
 */
import { StyleSheet, View } from 'react-native';
import { textsOf } from '@/localisation/translations';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { AppText } from '@/ui/AppText';
import { color, forcedEdge } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { AccountPicker } from './AccountPicker';
import { useCanUserBid } from './accountPickerStatus';
import { Agreements } from './Agreements';
import { BiddingAgentSelection } from './BiddingAgentSelection';
import { useEnrolment } from './useEnrolment';

const texts = textsOf('AuctionRoomSelectAccount');

type Props = {
  auctionId: string;
  auctionLocation: string;
  /**
   * Receives submitConsent uncalled: the form sends nothing itself, and the caller decides when
   * the consent goes out.
   */
  onSelect: (
    submitConsent: () => Promise<void>,
    accountId: string,
    isAgentBidder: boolean,
    label: string,
  ) => void;
};

/** Everything that a signed-in client declares before taking part in a live sale. */
export function SelectAccountForm({ auctionId, auctionLocation, onSelect }: Props) {
  const { padding } = useSideSpacing(112, 0);
  const enrolment = useEnrolment(auctionId, auctionLocation);
  const canBid = useCanUserBid();
  // All three must hold: a complete enrolment that is still loading, or a client who may not bid,
  // leaves the button grey and disabled.
  const isReady = enrolment.isComplete && !enrolment.isLoading && canBid;

  // When askForPaymentMethod returns true the tap ends here: onSelect is not called, and the
  // client has to confirm again later.
  const confirm = () => {
    if (enrolment.askForPaymentMethod()) return;
    const { account, agentSelection, submitConsent } = enrolment;
    // The order matters, because the caller spreads everything after submitConsent into its own
    // callback.
    onSelect(submitConsent, account.value, agentSelection.isAgent, account.label);
  };

  // The form's outer spacing is separate from the padding above, which the account picker and the
  // lower block apply to themselves; BiddingAgentSelection brings its own.
  return (
    <View style={[styles.form, useSideSpacing(0, 8).padding]}>
      <View>
        <BiddingAgentSelection {...enrolment.agentSelection} />
        <View style={padding}>
          <AccountPicker
            auctionId={auctionId}
            onValueChange={enrolment.onAccountChange}
            displayAlertBanner={showAlertBanner}
            auctionLocation={auctionLocation}
          />
        </View>
      </View>
      <View style={padding}>
        <Agreements enrolment={enrolment} auctionId={auctionId} auctionLocation={auctionLocation} />
        <Touchable
          disabled={!isReady}
          accessibilityState={{ disabled: !isReady }}
          onPress={confirm}
          style={[styles.button, { backgroundColor: isReady ? color.navy100 : color.steel }]}
        >
          <AppText size={14} font="BentonSansBold" color={color.white}>
            {texts.selectAccountButtonText()}
          </AppText>
        </Touchable>
      </View>
    </View>
  );
}

/**
 * With space-between the declarations stay at the top and the agreements with the button at the
 * bottom, at least 32 points apart.
 */
const styles = StyleSheet.create({
  form: { flex: 1, justifyContent: 'space-between', gap: 32 },
  button: {
    ...forcedEdge,
    height: 48,
    marginTop: 16,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addActionBreadcrumb } from '@/core/errors/errorReporting';
import { useVersionNumber } from '@/core/versionedUrls';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { AppText } from '@/ui/AppText';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { isTablet } from '@/utils';
import { AccountPicker } from './AccountPicker';
import { useCanUserBid } from './accountPickerStatus';
import { openAutoChargePage, toSaleLocation } from './autoCharge';
import { BiddingAgentSelection } from './BiddingAgentSelection';
import { ConditionOfSaledisclaimer } from './ConditionOfSaledisclaimer';
import { NBAAgreement } from './NBAAgreement';
import { useAutoChargePaymentMethod } from './useAutoChargePaymentMethod';
import { useNBAAgreement } from './useNBAAgreement';

const texts = textsOf('AuctionRoomSelectAccount');

/** A box that the client ticks; each change leaves a trace in error reports. */
function useTick(name: string) {
  const [isTicked, setTicked] = useState(false);
  const toggle = () => {
    addActionBreadcrumb('bidding', `${name} agreement to ${!isTicked}`);
    setTicked(!isTicked);
  };
  return [isTicked, toggle] as const;
}

type Props = {
  auctionId: string;
  auctionLocation: string;
  onSelect: (
    submitConsent: () => Promise<void>,
    accountId: string,
    isAgentBidder: boolean,
    label: string,
  ) => void;
};

/** Everything that a signed-in client declares before taking part in a live sale. */
export function SelectAccountForm({ auctionId, auctionLocation, onSelect }: Props) {
  const [{ isAgentBidder, hasSelectedBiddingAgent }, setAgent] = useState({
    isAgentBidder: false,
    hasSelectedBiddingAgent: false,
  });
  const [account, setAccount] = useState({ value: '', label: '' });
  const [isAgreementChecked, toggleAgreement] = useTick('Toogled condition of business');
  const [isNBAAgreementChecked, toggleNBAAgreement] = useTick('Toggled NBA');

  const saleLocation = toSaleLocation(auctionLocation);
  const autoCharge = useAutoChargePaymentMethod(account.value, auctionId, saleLocation);
  const nba = useNBAAgreement(auctionId, isNBAAgreementChecked);
  const update = useVersionNumber();
  const canBid = useCanUserBid();
  const isReady =
    isAgreementChecked &&
    hasSelectedBiddingAgent &&
    !autoCharge.error &&
    !autoCharge.loading &&
    account.value !== '' &&
    canBid;

  const confirm = () => {
    if (autoCharge.shouldRedirectToAutoCharge) {
      const { refetch: onClose } = autoCharge;
      openAutoChargePage({ auctionId, accountId: account.value, saleLocation, update, onClose });
    } else {
      onSelect(nba.submitNBAAgreement, account.value, isAgentBidder, account.label);
    }
  };

  return (
    <View style={styles.form}>
      <View>
        <BiddingAgentSelection
          isAgent={isAgentBidder}
          hasSelected={hasSelectedBiddingAgent}
          onPress={(isAgent, hasSelected) =>
            setAgent({ isAgentBidder: isAgent, hasSelectedBiddingAgent: hasSelected })
          }
        />
        <View style={styles.section}>
          <AccountPicker
            onValueChange={(value, label) => setAccount({ value, label })}
            displayAlertBanner={showAlertBanner}
            auctionLocation={auctionLocation}
          />
        </View>
      </View>
      <View style={styles.section}>
        <ConditionOfSaledisclaimer
          onAgreementCheck={toggleAgreement}
          isAgreementChecked={isAgreementChecked}
          conditionsOfSale={StringConstants.conditionOfBusiness()}
          auctionId={auctionId}
          auctionLocation={auctionLocation}
        />
        {nba.shouldRenderNBAAgreement ? (
          <NBAAgreement
            onNBAAgreementCheck={toggleNBAAgreement}
            isNBAAgreementChecked={isNBAAgreementChecked}
          />
        ) : null}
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

const styles = StyleSheet.create({
  form: { flex: 1, justifyContent: 'space-between', gap: 32, paddingHorizontal: isTablet ? 0 : 8 },
  section: { paddingHorizontal: isTablet ? 112 : 0 },
  button: {
    height: 48,
    marginTop: 16,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
  },
});

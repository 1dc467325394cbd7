/*
 * Shows a pop-up with advice on premium lots and, below it, the phone and e-mail of the bid
 * department for the sale's location. It keeps no state: the caller decides when it is visible and
 * reacts to its closing.
 */
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { AppText } from '@/ui/AppText';
import { PopUpModal } from '@/ui/layers/PopUpModal';
import { BidDepartmentContacts } from './BidDepartmentContacts';

/**
 * These are functions, called while the pop-up is drawn and not when the module loads.
 */
export const { premiumLots, premiumLotAdvisoryInformation } = textsOf('PremiumLotAdvisoryModal');

type PremiumLotAdvisoryModalProps = {
  visible: boolean;
  onClose: () => void;
  /**
   * Decides which department's contacts are shown.
   */
  auctionLocation?: string;
};

/** Whom to ask for leave to bid on premium lots. */
export function PremiumLotAdvisoryModal(props: PremiumLotAdvisoryModalProps) {
  // BidDepartmentContacts requires a location, so a missing one is replaced here and the contacts
  // are drawn all the same.
  const { visible, onClose, auctionLocation = '' } = props;
  return (
    <PopUpModal
      visible={visible}
      label={premiumLots()}
      onClose={onClose}
      closeText={StringConstants.iUnderstand()}
    >
      <View style={styles.content}>
        <AppText size={20} font="MercuryDisplaySemiBold" style={styles.title}>
          {premiumLots()}
        </AppText>
        <AppText size={14} style={styles.advice}>
          {premiumLotAdvisoryInformation()}
        </AppText>
        <View style={styles.contacts}>
          <BidDepartmentContacts auctionLocation={auctionLocation} />
        </View>
      </View>
    </PopUpModal>
  );
}

const styles = StyleSheet.create({
  content: { width: '100%', marginBottom: 16 },
  title: { letterSpacing: 0.4, textAlign: 'center', marginVertical: 8 },
  advice: { lineHeight: 20, marginVertical: 8 },
  contacts: { marginTop: 24 },
});

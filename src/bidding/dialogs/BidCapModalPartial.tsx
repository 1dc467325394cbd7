import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { ContactText } from '@/ui/Contact';
import { PopUpModal } from '@/ui/layers/PopUpModal';
import { BidDepartmentContacts } from './BidDepartmentContacts';
import { DialogTitle } from './DialogTitle';

const texts = textsOf('BidCapModalPartial');

type Props = { visible: boolean; auctionLocation: string; onClose: () => void };

/** The most that the client may commit in a sale has been reached. */
export function BidCapModalPartial({ visible, auctionLocation, onClose }: Props) {
  return (
    <PopUpModal
      visible={visible}
      label={texts.bidCapReachedTitle_string()}
      closeText={StringConstants.iUnderstand()}
      onClose={onClose}
    >
      <DialogTitle>{texts.bidCapReachedTitle_string()}</DialogTitle>
      <ContactText text={texts.bidCapReachedText_string()} />
      <View style={styles.contacts}>
        <BidDepartmentContacts auctionLocation={auctionLocation} />
      </View>
    </PopUpModal>
  );
}

const styles = StyleSheet.create({ contacts: { marginTop: 24 } });

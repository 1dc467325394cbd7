/*
 * Shows a swipeable sheet that asks the client to act and lists four client care numbers. Each
 * country code goes to ClientCarePhoneLine, which finds the number, dials it and reports the press
 * under this sheet's page name. The code is both the row's key and its visible text, so it may
 * stand in the list just once.
 */
import { View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { ContactText } from '@/ui/Contact';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';
import { ClientCarePhoneLine } from './ClientCarePhoneLine';
import { DialogTitle } from './DialogTitle';

/**
 * This name differs from the component's, so renaming the component must leave it alone.
 */
const texts = textsOf('NotAllowedToBidModalPartial');

/** The house refuses the client's bids until they have talked to client care. */
export const NotAllowedToBidModal = (props: { visible: boolean; onClose: () => void }) => (
  <SwipeableModal
    visible={props.visible}
    onRequestClose={props.onClose}
    label={texts.actionNeededToBid_string()}
    closeText={StringConstants.close()}
    roundedCorners
    customBorder
  >
    <DialogTitle>{texts.actionNeededToBid_string()}</DialogTitle>
    <ContactText text={texts.actionNeededText_string()} />
    <ContactText text={texts.contactClientCare_string()} />
    <View style={{ marginBottom: 16 }}>
      {['UK', 'US', 'HK', 'SG'].map((country) => (
        <ClientCarePhoneLine key={country} country={country} pageName="NotAllowedToBidModal" />
      ))}
    </View>
  </SwipeableModal>
);

import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import type { IdentityDocumentStatus } from '@/session/user/userRules';
import { HouseButton } from '@/ui/buttons/HouseButton';
import { ContactText } from '@/ui/Contact';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';
import { DialogTitle } from '../dialogs/DialogTitle';
import { PendingIdContent } from './PendingIdContent';

type Props = {
  visible: boolean;
  /** `getIdentityDocumentStatus` of the user store, at the time of the drawing. */
  idStatus: IdentityDocumentStatus;
  /** To hide the prompt and call `navigateToIdUpload`. */
  onIdUploadClick: () => void;
  onCancel: () => void;
  /** For the subject of a mail about a document under review. */
  saleName: string;
  saleNumber: string;
};

/** Asks for an identity document, without which nobody bids. */
export function UploadIdModal({ visible, idStatus, onIdUploadClick, onCancel, ...sale }: Props) {
  const isPending = idStatus === 'PENDING';
  return (
    <SwipeableModal
      visible={visible}
      label={isPending ? StringConstants.unableToVerifyId() : StringConstants.submitYourId()}
      onRequestClose={onCancel}
      closeText={isPending ? 'Close' : StringConstants.cancel()}
      buttonStyle={isPending ? 'primary' : 'secondary'}
      roundedCorners
      customBorder
    >
      {isPending ? (
        <PendingIdContent {...sale} />
      ) : (
        <>
          <DialogTitle>{StringConstants.submitYourId()}</DialogTitle>
          <ContactText
            text={
              idStatus === 'EXPIRED'
                ? StringConstants.expiredId()
                : StringConstants.submitIdToVerify()
            }
          />
          <View style={styles.upload}>
            <HouseButton
              title={StringConstants.uploadId()}
              buttonStyle="Primary"
              onPress={onIdUploadClick}
            />
          </View>
        </>
      )}
    </SwipeableModal>
  );
}

const styles = StyleSheet.create({ upload: { marginTop: 16, marginBottom: 12 } });

import { StyleSheet } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ContactText } from '@/ui/Contact';
import { BidDepartmentContacts } from './BidDepartmentContacts';
import { DialogTitle } from './DialogTitle';

type Props = {
  auctionLocation: string;
  /** Without a title of its own, the block begins with the call to act. */
  modalTitle?: string;
};

/** Why a client who has asked to take part in a sale may not bid in it yet. */
export function NotApprovedForBiddingContent({ auctionLocation, modalTitle }: Props) {
  return (
    <>
      <DialogTitle>{modalTitle ?? StringConstants.actionNeededTitle()}</DialogTitle>
      {modalTitle ? (
        <AppText font="BentonSansMedium" style={styles.heading}>
          {`${StringConstants.actionNeeded()}:`}
        </AppText>
      ) : null}
      <ContactText text={StringConstants.restrictedAuctionNotAllowedToBid()} />
      <ContactText text={StringConstants.restrictedAuctionContactInformation()} />
      <BidDepartmentContacts auctionLocation={auctionLocation} />
    </>
  );
}

const styles = StyleSheet.create({ heading: { marginTop: 8 } });

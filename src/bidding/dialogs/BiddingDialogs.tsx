import { useStore } from '@/core/stores/useStore';
import { useClientLeft } from '@/session/useClientLeft';
import * as UserStore from '@/session/user/userStore';
import { navigateToIdUpload } from '../identity/navigateToIdUpload';
import { UploadIdModal } from '../identity/UploadIdModal';
import { BidCapModalPartial } from './BidCapModalPartial';
import { NotAllowedToBidModal } from './NotAllowedToBidModal';
import { NotApprovedForBiddingModal } from './NotApprovedForBiddingModal';

/** The dialogs on why a client can't bid yet, of which one at a time is open. */
export type BiddingDialog = 'notApproved' | 'bidCap' | 'uploadId' | 'notAllowed';

type BiddingDialogsProps = {
  dialog: BiddingDialog | undefined;
  saleName: string;
  saleNumber: string;
  auctionLocation: string;
  onClose: () => void;
};

/** Each stays drawn, so that it can slide away. */
export function BiddingDialogs({ dialog, auctionLocation, onClose, ...sale }: BiddingDialogsProps) {
  const idStatus = useStore(UserStore.InternalStore, UserStore.getIdentityDocumentStatus);
  // A dialog may have waited until the client was back on its page.
  const hasDocument = useStore(UserStore.InternalStore, UserStore.hasIdentification);
  useClientLeft(onClose);
  return (
    <>
      <NotApprovedForBiddingModal
        visible={dialog === 'notApproved'}
        auctionLocation={auctionLocation}
        onClose={onClose}
      />
      <BidCapModalPartial
        visible={dialog === 'bidCap'}
        auctionLocation={auctionLocation}
        onClose={onClose}
      />
      <UploadIdModal
        visible={dialog === 'uploadId' && !hasDocument}
        idStatus={idStatus}
        onIdUploadClick={() => {
          onClose();
          navigateToIdUpload();
        }}
        onCancel={onClose}
        {...sale}
      />
      <NotAllowedToBidModal visible={dialog === 'notAllowed'} onClose={onClose} />
    </>
  );
}

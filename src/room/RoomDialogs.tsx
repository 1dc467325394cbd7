import { BidCapModalPartial } from '@/bidding/BidCapModalPartial';
import { navigateToIdUpload } from '@/bidding/navigateToIdUpload';
import { NotAllowedToBidModal } from '@/bidding/NotAllowedToBidModal';
import { NotApprovedForBiddingModal } from '@/bidding/NotApprovedForBiddingModal';
import { UploadIdModal } from '@/bidding/UploadIdModal';
import { useStore } from '@/core/useStore';
import * as UserStore from '@/session/userStore';
import type { RoomDialog } from './accountSteps';

type RoomDialogsProps = {
  dialog: RoomDialog | undefined;
  saleName: string;
  saleNumber: string;
  auctionLocation: string;
  onClose: () => void;
};

/** Each stays drawn, so that it can slide away. */
export function RoomDialogs({ dialog, auctionLocation, onClose, ...sale }: RoomDialogsProps) {
  const idStatus = useStore(UserStore.InternalStore, UserStore.getIdentityDocumentStatus);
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
        visible={dialog === 'uploadId'}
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

/*
 * Draws the four dialogs of the room side by side and makes visible the one that the dialog prop
 * names. As a single value chooses, no two are open at once, and undefined closes them all. The
 * caller owns that value, so a dialog goes only when the caller answers onClose by changing it.
 */
import { navigateToIdUpload } from '@/bidding/identity/navigateToIdUpload';
import { UploadIdModal } from '@/bidding/identity/UploadIdModal';
import { BidCapModalPartial } from '@/bidding/notices/BidCapModalPartial';
import { NotAllowedToBidModal } from '@/bidding/notices/NotAllowedToBidModal';
import { NotApprovedForBiddingModal } from '@/bidding/notices/NotApprovedForBiddingModal';
import { useStore } from '@/core/stores/useStore';
import * as UserStore from '@/session/user/userStore';
import type { RoomDialog } from './accountSteps';

type RoomDialogsProps = {
  dialog: RoomDialog | undefined;
  /**
   * Name and number of the sale reach only the upload dialog, through the rest props.
   */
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
          // The caller hears of the closing before the navigation starts, so that the dialog is
          // already on its way out when the upload opens.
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

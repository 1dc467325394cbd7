import { StringConstants } from '@/localisation/stringConstants';
import { PopUpModal } from '@/ui/layers/PopUpModal';
import { NotApprovedForBiddingContent } from './NotApprovedForBiddingContent';

type Props = { visible: boolean; auctionLocation: string; onClose: () => void };

/** The registration for the sale waits for the house's word, or was refused. */
export const NotApprovedForBiddingModal = ({ visible, auctionLocation, onClose }: Props) => (
  <PopUpModal
    visible={visible}
    label={StringConstants.actionNeededTitle()}
    closeText={StringConstants.iUnderstand()}
    onClose={onClose}
  >
    <NotApprovedForBiddingContent auctionLocation={auctionLocation} />
  </PopUpModal>
);

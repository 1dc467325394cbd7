/*
 * Shows a pop-up whose text depends on the kind of sale. 'Live' gets the live wording and every
 * other auction type falls through to the timed one, so a further type would read as timed until
 * it has a branch of its own. Visibility and closing stay with the caller.
 */
import { StringConstants } from '@/localisation/stringConstants';
import type { AuctionType } from '@/core/vocabulary/apiEnums';
import { AppText } from '@/ui/AppText';
import { PopUpModal } from '@/ui/layers/PopUpModal';
import { DialogTitle } from './DialogTitle';

type Props = { visible: boolean; onClose: () => void; auctionType: AuctionType };

/** How late one may still bid in a restricted sale without having been approved. */
export const BiddingAdvisoryModal = ({ auctionType, ...modal }: Props) => (
  <PopUpModal
    {...modal}
    label={StringConstants.biddingAdvisory()}
    closeText={StringConstants.close()}
  >
    <DialogTitle>{StringConstants.biddingAdvisory()}</DialogTitle>
    <AppText size={16} font="MercuryDisplayRoman" style={{ lineHeight: 24, marginBottom: 24 }}>
      {auctionType === 'Live'
        ? StringConstants.liveRestrictedBiddingAdvisoryInformation()
        : StringConstants.timedRestrictedBiddingAdvisoryInformation()}
    </AppText>
  </PopUpModal>
);

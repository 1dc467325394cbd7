import { View } from 'react-native';
import {
  AuctionLocation,
  getBidDepartmentContactForAuctionLocation,
} from '@/core/vocabulary/bidDepartments';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { ContactText } from '@/ui/Contact';
import { useBiddingAccounts } from '../enrolment/biddingAccounts';
import { ContactView } from '../dialogs/ContactView';
import { DialogTitle } from '../dialogs/DialogTitle';

const { NEW_YORK, LONDON, PARIS, HONG_KONG, MILAN, GENEVA } = AuctionLocation;
const departments = [NEW_YORK, LONDON, PARIS, HONG_KONG, MILAN, GENEVA];

type Props = { saleName: string; saleNumber: string };

/** The client's document is still being looked at: the bid departments can hurry that. */
export function PendingIdContent({ saleName, saleNumber }: Props) {
  const [account] = useBiddingAccounts(showAlertBanner).options;
  const subject = account ? `${saleNumber} ${saleName} | Pending ID - ${account.value}` : '';
  return (
    <View style={{ marginBottom: 16 }}>
      <DialogTitle>{StringConstants.unableToVerifyId()}</DialogTitle>
      <ContactText text={StringConstants.unableToVerifyIdSubtitle()} />
      <ContactText text={StringConstants.unableToVerifyIdBody()} />
      {departments.map((location) => {
        const [email] = getBidDepartmentContactForAuctionLocation(location);
        return <ContactView key={location} email={email} emailSubject={subject} />;
      })}
    </View>
  );
}

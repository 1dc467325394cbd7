/*
 * Turns a sale's location into two pressable contact lines, a phone number and an e-mail address,
 * both taken from a single lookup.
 */
import { getBidDepartmentContactForAuctionLocation } from '@/core/vocabulary/bidDepartments';
import { StringConstants } from '@/localisation/stringConstants';
import { Contact } from '@/ui/Contact';

/** How to reach the bid department that looks after a sale. */
export function BidDepartmentContacts({ auctionLocation }: { auctionLocation: string }) {
  // The e-mail comes first in the pair, though the phone is drawn first.
  const [email, phone] = getBidDepartmentContactForAuctionLocation(auctionLocation);
  return (
    <>
      <Contact label={StringConstants.phone()} link={phone} linkType="Phone" />
      <Contact label={StringConstants.email()} link={email} linkType="Email" />
    </>
  );
}

import type { ValueOf } from '../enumeration';
import { configuration } from '../settings/configuration';

export const AuctionLocation = {
  NEW_YORK: 'New York',
  LONDON: 'London',
  HONG_KONG: 'Hong Kong',
  GENEVA: 'Geneva',
  PARIS: 'Paris',
  MILAN: 'Milan',
  ZURICH: 'Zurich',
  MUMBAI: 'Mumbai',
  DUBAI: 'Dubai',
  DOHA: 'Doha',
  SINGAPORE: 'Singapore',
} as const;
export type AuctionLocation = ValueOf<typeof AuctionLocation>;

/** The texts of a client's registration for a sale. */
export const AuctionEnrollmentStatus = {
  PENDING: 'Pending',
  IN_REVIEW: 'In review',
  DENIED: 'Denied',
  APPROVED: 'Approved',
  NONE: 'None',
} as const;
export type AuctionEnrollmentStatus = ValueOf<typeof AuctionEnrollmentStatus>;

const contacts: Record<AuctionLocation, { email: string; phone: string }> =
  configuration.bidDepartments;

/** "hong_kong", "hong-kong" and "hongKong" give "Hong Kong"; capitals stay ("LONDON"). */
const startCase = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f'’]/g, '')
    .replace(/([a-z])([A-Z])/g, '$1 $2')
    .replace(/([A-Za-z])([0-9])|([0-9])([A-Za-z])/g, '$1$3 $2$4')
    .split(/[^A-Za-z0-9]+/)
    .filter(Boolean)
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** The bid department's e-mail address and telephone number; New York's serves unknown places. */
export function getBidDepartmentContactForAuctionLocation(
  location: string,
): [email: string, phone: string] {
  const place = Object.values(AuctionLocation).find((known) => known === startCase(location));
  const { email, phone } = contacts[place ?? AuctionLocation.NEW_YORK];
  return [email, phone];
}

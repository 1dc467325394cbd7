import { enumeration, type ValueOf } from '@/core/enumeration';

/** The kinds and tiers in which analytics describes users. */

export const UserType = enumeration(
  'ANONYMOUS',
  'BASIC',
  'TRANSACTIONAL',
  'DOWNGRADED_TRANSACTIONAL',
);
export type UserType = ValueOf<typeof UserType>;

export const TIER = enumeration('BLUE', 'GOLD', 'PLATINUM', 'NONE');

export const PREFERRED = enumeration('PREFERRED', 'SUPPRESSED', 'NONE');

export const PREFERRED_TIER = enumeration('BLUE', 'GOLD', 'PLATINUM', 'SUPPRESSED', 'NONE');
export type PREFERRED_TIER = ValueOf<typeof PREFERRED_TIER>;

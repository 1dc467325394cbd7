/** The kinds and tiers in which analytics describes users. */

export const UserType = {
  ANONYMOUS: 'ANONYMOUS',
  BASIC: 'BASIC',
  TRANSACTIONAL: 'TRANSACTIONAL',
  DOWNGRADED_TRANSACTIONAL: 'DOWNGRADED_TRANSACTIONAL',
} as const;
export type UserType = (typeof UserType)[keyof typeof UserType];

export const TIER = { BLUE: 'BLUE', GOLD: 'GOLD', PLATINUM: 'PLATINUM', NONE: 'NONE' } as const;

export const PREFERRED = {
  PREFERRED: 'PREFERRED',
  SUPPRESSED: 'SUPPRESSED',
  NONE: 'NONE',
} as const;

export const PREFERRED_TIER = {
  BLUE: 'BLUE',
  GOLD: 'GOLD',
  PLATINUM: 'PLATINUM',
  SUPPRESSED: 'SUPPRESSED',
  NONE: 'NONE',
} as const;
export type PREFERRED_TIER = (typeof PREFERRED_TIER)[keyof typeof PREFERRED_TIER];

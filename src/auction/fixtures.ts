import type { Lot } from '@/api/auction';

/** For tests: an open lot of a timed sale that nobody has bid on, but for the facts given. */
export const lotWith = (facts: Partial<Lot> = {}): Lot => ({
  __typename: 'Lot',
  lotId: 'lot',
  lotNr: 7,
  title: 'A bowl',
  imageId: 'image',
  url: '/lot',
  state: 'Published',
  estimates: { __typename: 'Estimates', low: 1000, high: 2000, uponRequestOnly: false },
  premiums: { __typename: 'Premiums' },
  startingBid: 500,
  numberOfBids: 0,
  reserveMet: false,
  bidPlaced: false,
  sold: false,
  premium: false,
  withdrawn: false,
  userIsPremiumLotWhitelisted: false,
  effectOnUser: 'NoEffect',
  lotSymbols: [],
  lotTags: [],
  objects: [],
  cryptoLotConfig: { __typename: 'CryptoLotConfig', acceptsCryptoPayments: false },
  ...facts,
});

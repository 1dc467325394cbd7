import { demoCredentials } from '../identity/passwords';
import type { Account, Client, IdentityDocument } from '../store/types';
import { parcelSale } from './sales';

const account = (id: string, holderName: string, rest: Partial<Account> = {}): Account => ({
  id,
  holderName,
  mayBid: true,
  status: 'Active',
  paymentLocations: [],
  ...rest,
});

const valid: IdentityDocument = {
  daysUntilExpiration: 900,
  source: 'REFINITIV',
  verification: 'COMPLETED',
  valid: true,
};

type Row = { id: string; name: string; kind: string } & Partial<Client>;

/** One client of every kind that the app treats differently. */
const rows: Row[] = [
  {
    id: 'arden',
    name: 'Mr Felix Ardenvale',
    kind: 'May bid; identity checked; three accounts; bids, saves and follows',
    status: { kind: 'Transactional' },
    identityDocuments: [valid],
    accounts: [
      account('400101', 'Felix Ardenvale'),
      account('400102', 'Ardenvale Holdings', { status: 'Failed' }),
      account('400103', 'Ardenvale Family Trust', { status: 'Inactive' }),
    ],
  },
  {
    id: 'basic',
    name: 'Ms Wren Halloway-Pike',
    kind: 'Basic: registered, may not bid yet',
  },
  {
    id: 'nodocument',
    name: 'Mr Otis Farnsgate',
    kind: 'May bid; no identity document',
    status: { kind: 'Transactional' },
    uploadRequired: true,
    accounts: [account('400201', 'Otis Farnsgate')],
  },
  {
    id: 'pending',
    name: 'Ms Clementine Osterhoud',
    kind: 'May bid; identity document being checked',
    status: { kind: 'Transactional' },
    uploadRequired: true,
    identityDocuments: [{ source: 'REFINITIV', verification: 'PENDING', valid: false }],
    accounts: [account('400301', 'Clementine Osterhoud')],
  },
  {
    id: 'rejected',
    name: 'Mr Barnaby Quist',
    kind: 'May bid; identity document refused',
    status: { kind: 'Transactional' },
    uploadRequired: true,
    identityDocuments: [{ source: 'REFINITIV', verification: 'REJECTED', valid: false }],
    accounts: [account('400302', 'Barnaby Quist')],
  },
  {
    id: 'expired',
    name: 'Ms Delphine Amberlund',
    kind: 'May bid; identity document expired',
    status: { kind: 'Transactional' },
    uploadRequired: true,
    identityDocuments: [
      { daysUntilExpiration: -1, source: 'REFINITIV', verification: 'COMPLETED', valid: false },
    ],
    accounts: [account('400303', 'Delphine Amberlund')],
  },
  ...(
    [
      ['platinum', 'Ms Theodora Vantongeren', '1', 'Platinum'],
      ['gold', 'Mr Casper Lindenmeer', '2', 'Gold; a registration waits for review'],
      ['blue', 'Ms Isaura Belmontes', '3', 'Blue; follows artists without news'],
    ] as const
  ).map(([id, name, preferredTier, tier], index): Row => ({
    id,
    name,
    kind: `Preferred member, ${tier}`,
    preferredTier,
    status: { kind: 'Transactional' },
    identityDocuments: [valid],
    accounts: [account(`40040${index + 1}`, name.replace(/^\w+ /, ''))],
    isAssignedToFactSheets: tier === 'Platinum',
  })),
  {
    id: 'missing',
    name: 'Mr Leopold Saxenby',
    kind: 'Downgraded: information missing',
    status: { kind: 'Downgraded', reason: 'MissingInformation' },
  },
  {
    id: 'notallowed',
    name: 'Ms Philippa Drumgoole',
    kind: 'Downgraded: not allowed to bid',
    status: { kind: 'Downgraded', reason: 'NotAllowedToBid' },
    accounts: [account('400501', 'Philippa Drumgoole', { mayBid: false })],
  },
  {
    id: 'nobidauth',
    name: 'Mr Ansel Wickstead',
    kind: 'Downgraded: bid authorisation unavailable',
    status: { kind: 'Downgraded', reason: 'BidAuthUnavailable' },
    accounts: [account('400502', 'Ansel Wickstead')],
  },
  {
    id: 'nocore',
    name: 'Ms Juno Castellmar',
    kind: 'Downgraded: client records unavailable',
    status: { kind: 'Downgraded', reason: 'CoreUnavailable' },
    accounts: [account('400503', 'Juno Castellmar')],
  },
  {
    id: 'noaccount',
    name: 'Mr Emeric Tolland',
    kind: 'May bid; has no account to bid with',
    status: { kind: 'Transactional' },
    identityDocuments: [valid],
  },
  {
    id: 'deduped',
    name: 'Ms Hester Boyle-Marchand',
    kind: 'Marked as a duplicate account',
    status: { kind: 'Transactional' },
    deduped: true,
    accounts: [account('400601', 'Hester Boyle-Marchand')],
  },
  {
    id: 'collector',
    name: 'Mr Aurelian Thistlewick',
    kind: 'May bid; bids, saves and follows a great deal; bid limit in “Courtside”',
    status: { kind: 'Transactional' },
    identityDocuments: [valid],
    accounts: [account('400701', 'Aurelian Thistlewick')],
  },
];

const rivalNames = [
  'Bidder Aldgrave',
  'Bidder Brookmoor',
  'Bidder Carrow',
  'Bidder Dunleigh',
  'Bidder Estover',
  'Bidder Fennick',
  'Bidder Garrant',
  'Bidder Holloway',
  'Bidder Ibsley',
  'Bidder Jarrold',
  'Bidder Kessock',
  'Bidder Lorne',
  'Bidder Marchmont',
  'Bidder Nethery',
  'Bidder Orrin',
  'Bidder Pellow',
  'Bidder Quennell',
  'Bidder Rathmore',
  'Bidder Selwick',
  'Bidder Tamsin',
];

/** The parts of a client's record that every new client starts with. */
export function makeClient(
  id: string,
  number: number,
  record: Pick<Client, 'email' | 'passwordHash' | 'title' | 'firstName' | 'lastName'> &
    Partial<Client>,
): Client {
  return {
    id,
    tarnelId: `tarnel-${id}`,
    webUserId: String(50_000_000 + number),
    partyId: String(80_000_000 + number),
    kind: '',
    rival: false,
    status: { kind: 'Basic' },
    deduped: false,
    isAssignedToFactSheets: false,
    identityDocuments: [],
    uploadRequired: false,
    accounts: [],
    saves: [],
    follows: [],
    agreements: {},
    pushAllowed: false,
    deleted: false,
    ...record,
  };
}

export function makeClients(): Client[] {
  const clients = rows.map(({ id, name, ...row }, index) => {
    const [title = '', firstName = '', ...lastNames] = name.split(' ');
    const email = `${firstName.toLowerCase()}@quorlen.example`;
    const lastName = lastNames.join(' ');
    return makeClient(id, index, {
      ...demoCredentials,
      email,
      title,
      firstName,
      lastName,
      ...row,
    });
  });
  const rivals = rivalNames.map((name, index) => {
    const [firstName = '', lastName = ''] = name.split(' ');
    return makeClient(`rival-${index + 1}`, 500 + index, {
      email: `${lastName.toLowerCase()}@bidders.example`,
      // Matches no password: nobody signs in as a rival.
      passwordHash: '',
      title: '',
      firstName,
      lastName,
      rival: true,
      status: { kind: 'Transactional' },
      accounts: [account(`49${100 + index}`, name)],
    });
  });
  return [...clients, ...rivals];
}

/** What clients did before today: sale number, lot, and their limit as a share of the estimate. */
export const pastBids: Record<string, readonly (readonly [string, number, number])[]> = {
  arden: [
    ['N10414', 1, 3],
    ['N10414', 2, 0.62],
    ['N10414', 5, 2.5],
    ['L10415', 3, 2.2],
    ['N10412', 40, 2.4],
    ['S10424', 4, 0.65],
    ['L10419', 2, 4],
    ['L10419', 3, 0.7],
    ['HK0420', 5, 4],
    ['L10409', 7, 5],
    ['L10409', 8, 0.7],
    ['N10401', 2, 4],
  ],
  platinum: [
    ['N10414', 1, 1.4],
    ['L10419', 3, 3.5],
  ],
  collector: [
    ['N10422', 2, 2],
    ['N10412', 70, 1.7],
    ['P10413', 5, 3],
    ['P10413', 8, 1.7],
    ['N10414', 6, 1.7],
    ['N10414', 10, 1.7],
    ['L10415', 20, 3],
    ['M10416', 4, 3],
    ['S10424', 2, 1.7],
    ['Q10426', 3, 3],
    ['L10419', 8, 4],
    ['L10419', 10, 1.7],
    ['HK10420', 7, 4],
    ['L10409', 12, 1.7],
  ],
  // Whoever goes up to the estimate only is outbid.
  'rival-4': [
    ['N10412', 70, 3],
    ['P10413', 8, 3],
    ['N10414', 10, 3],
    ['S10424', 2, 3],
    ['L10419', 10, 4],
    ['L10409', 12, 4],
  ],
};

/** Sales for which clients are registered besides those in which they have bid. */
export const registrations: Record<string, readonly string[]> = {
  arden: ['G10403', 'M10416', 'N10408'],
  gold: ['N10401'],
  platinum: ['G10403'],
  collector: ['N10401', 'G10402', 'G10403', 'HK10407', 'L10404'],
};

/** In sales whose department looks at every client first: client, sale and account. */
export const waitingRegistrations: readonly (readonly [string, string, string])[] = [
  ['gold', 'p10405', '400402'],
  ['collector', 'z10421', '400701'],
];

/** Bids ahead of live sales: client, lot, and their limit as a share of the estimate. */
export const advanceBids: readonly (readonly [string, string, number])[] = [
  ['arden', 'g10403-4', 1.1],
  ['platinum', 'g10403-2', 1.4],
  ['arden', `${parcelSale}-2`, 1],
];

/** The most that a client may commit in a sale. */
export const bidCaps: readonly (readonly [string, string, number])[] = [
  ['collector', 'n10422', 12_000],
];

/*
 * Runs the gates in a table, one row per client and sale, and expects the first one that is
 * closed. The facts of a row are laid over the initial user, who counts as logged in, and a row
 * without a sale gets an empty one. Rows that would fit several gates pin down their order.
 */
import type { User } from '@/session/user/userStore';
import { initialUser } from '@/session/user/userStore';
import { nextBidGate, type BidGate } from './nextBidGate';

/**
 * The document has three states: held, known to be missing, or not told. Only a plain false leads
 * to "uploadId"; a row without either contact ends as "unknown".
 */
const withDocument = { contact: { __typename: 'Contact', hasIdentificationV2: true } };
const withoutDocument = { contact: { __typename: 'Contact', hasIdentificationV2: false } };
const party = { partyId: '1' };
const transactional = {
  status: { __typename: 'TransactionalUserStatus', activeAccounts: [], ...party },
} satisfies Partial<User>;
const downgraded = (reason: 'MissingInformation' | 'NotAllowedToBid') => ({
  status: { __typename: 'DowngradedUserStatus', reason, ...party } as const,
});

test.each<[gate: BidGate, user: Partial<User>, sale?: Parameters<typeof nextBidGate>[0]]>([
  ['notApproved', { ...transactional, ...withDocument }, { enrollmentStatus: 'Pending' }],
  // The house tells more of it once the client wants to bid.
  ['open', { ...transactional, ...withDocument }, { enrollmentStatus: 'InReview' }],
  ['unknown', {}],
  ['addInformation', downgraded('MissingInformation')],
  ['completeProfile', { status: { __typename: 'BasicUserStatus', ...party } }],
  ['uploadId', { ...transactional, ...withoutDocument }],
  ['uploadId', { ...downgraded('NotAllowedToBid'), ...withoutDocument }],
  ['unknown', transactional],
  // The house lets in who is approved, whatever it can't tell of them.
  ['open', transactional, { paddleId: 1001 }],
  ['open', {}, { paddleId: 1001 }],
  ['open', {}, { enrollmentStatus: 'Approved' }],
  ['notAllowed', { ...downgraded('NotAllowedToBid'), ...withDocument }],
  ['open', { ...transactional, ...withDocument }],
])('the next gate is "%s" for %j', (gate, facts, sale = {}) => {
  // Status and contact are replaced whole, not merged with the initial ones.
  const user = { ...initialUser, ...facts };
  expect(nextBidGate(sale, { isLoggedIn: true, user })).toBe(gate);
  const visitor = nextBidGate({}, { isLoggedIn: false, user: initialUser });
  expect(visitor).toBe('logIn');
});

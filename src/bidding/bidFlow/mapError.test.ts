/*
 * Pins down which sentence a client reads for each kind of failure, from the house's refusals to
 * errors that say nothing.
 */
import { setLanguage } from '@/localisation/translations';
import { mapError } from './mapError';

const withdrawn = 'The bid placed has not been accepted because the lot has been withdrawn.';
/**
 * The message is used again in plain objects below, where a context takes precedence over the
 * screen.
 */
const network = new TypeError('Network request failed');
const unknown = 'There was an unknown error, we are very sorry for the inconvenience.';

// The first row holds both a refusal and the words of a network failure, and the refusal must win.
// A bare string comes back unchanged; an empty message and undefined both end in the unknown
// error.
test.each([
  [new Error('GraphQL error: Lot 7 is withdrawn. Network request failed'), withdrawn],
  [
    new Error('GraphQL error: BidOnLot in state ClosedState'),
    'The bid placed has not been accepted because the lot has closed.',
  ],
  [new Error('GraphQL error: User is not allowed to bid in auction n1'), 'User not allowed to bid'],
  [
    new Error('GraphQL error: Bid amount must be higher than the high bid'),
    'The bid placed has not been accepted because the bid is lower than the current max bid.',
  ],
  [network, 'Network connection error. Please try again.'],
  [
    { message: network.message, screen: 'bid' },
    'Your bid cannot be placed due to a network connection error.',
  ],
  [
    { message: network.message, screen: 'bid', context: 'paddle' },
    'Your paddle cannot be loaded. Please try again.',
  ],
  ['Enroll query failed', 'Enroll query failed'],
  [new Error('Out of order'), unknown],
  [new Error(), unknown],
  [undefined, unknown],
])('tells %j in the client’s words', (error, text) => {
  expect(mapError(error)).toBe(text);
});

// The refusal is recognised by its English wording while the answer follows the language set. That
// setting is shared, so it is put back at the end.
test('knows the house’s English in every language', async () => {
  await setLanguage('fr');
  expect(mapError(new Error('GraphQL error: Lot 7 is withdrawn'))).toMatch(/retiré/);
  await setLanguage('en');
});

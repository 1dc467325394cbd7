/*
 * Tests the confirm screen from the press of its button to the enrolment call, and the costs that
 * it tells. Navigation, banners and analytics are mocked, while the house's answers come from
 * spies on `useOperation` and on the timed sale's store, set up once for all tests. The cost tests
 * read the screen's arguments back from the mocked modal call. The last test replaces two of the
 * shared answers and does not put them back, so a test added after it would start with those.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { BidStep } from '@/api/auction';
import { auctionWith, lotWith } from '@/auction/fixtures';
import { failure } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import { navigateToModal } from '@/navigation/commands';
import type { ArgumentsOf } from '@/navigation/screenArguments';
import * as secondPress from '@/platform/secondPress';
import * as graphqlClient from '@/session/graphqlClient';
import { ConfirmBid } from './ConfirmBid';
import { navigateToConfirmBid } from './navigateToConfirmBid';
import { saleStores } from './saleStores';

// Jest lifts these calls above the imports, so the screen is loaded with the mocks in place.
// `navigateToModal` then opens nothing, but records the arguments that `readCosts` needs.
jest.mock('@/navigation/commands');
jest.mock('@/navigation/alertBanners/showAlertBanner');
jest.mock('@/analytics/screenAnalytics');

/**
 * The only account in the answer; its id '4' has to turn up in the enrolment call.
 */
const account = { id: '4', holderName: 'Ann', bidStatus: true, accountStatus: 'Active' };
const screenNames = { componentId: 'Component1', componentName: 'ConfirmBid' } as const;
const ways = { onRefused: jest.fn(), onFinished: jest.fn(), onLotWithdrawnCTAPressed: jest.fn() };

/** All that the screen asks the house for. */
const data = { user: { accounts: [account] }, auction: { agreements: [] } };
// The same ready answer for whichever operation asks, so it has to hold the fields of all of them.
jest
  .spyOn(graphqlClient, 'useOperation')
  .mockReturnValue({ state: 'ready', isLoading: false, reload: jest.fn(), data } as never);

/**
 * Without a paddle the screen takes the client as unregistered and asks its questions. Enrolment
 * is made to fail, as the tests look only at whether and with what it is called.
 */
const sale = auctionWith({ paddleId: undefined });
jest.spyOn(saleStores.Timed, 'getAuction').mockReturnValue(sale);
const enrolled = jest.spyOn(saleStores.Timed, 'enrollInAuction').mockResolvedValue(failure('No'));

/**
 * The asynchronous `act` lets the work started by the press settle before the test goes on. The
 * handler passes its event to `isHasty`, hence the `nativeEvent`.
 */
const confirm = () =>
  act(async () => void fireEvent.press(screen.getByLabelText(/Confirm bid/), { nativeEvent: {} }));

it('registers and bids only for a client who has declared everything, and as they have declared it', async () => {
  render(
    <ConfirmBid
      {...screenNames}
      {...ways}
      auction={sale}
      lot={lotWith()}
      maxBid={700}
      nextBid={500}
    />,
  );
  // Neither a press with nothing declared nor one with only the bidding agent chosen may enrol the
  // client; the checkbox is still missing in both.
  await confirm();
  fireEvent.press(screen.getByText(StringConstants.iAmBiddingForSomeoneElse()));
  await confirm();
  expect(enrolled).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('checkbox'));
  // Everything is declared by now, but a press that counts as hasty is dropped. The mocked answer
  // holds once, so the next press gets through.
  jest.spyOn(secondPress, 'isHasty').mockReturnValueOnce(true);
  await confirm();
  expect(enrolled).not.toHaveBeenCalled();
  await confirm();
  // The id of the sale, the account's id, and true because the client bids for someone else.
  expect(enrolled).toHaveBeenCalledWith('sale', '4', true);
});

const stepWith = (premiums: object): BidStep => ({
  __typename: 'BidStep',
  bid: 3200,
  premiums: { __typename: 'Premiums', ...premiums },
});

/** All texts of the page on which a client confirms a bid. */
function readCosts(step: BidStep, additionalParcelLotsSelected = 0): string {
  // Goes through `navigateToConfirmBid` instead of passing props by hand, so the way from a bid
  // step to the screen's costs is tested too.
  const saleLot = { auction: auctionWith({ currency: 'GBP' }), lot: lotWith() };
  navigateToConfirmBid(saleLot, step, { additionalParcelLotsSelected, ...ways });
  const facts = jest.mocked(navigateToModal).mock.lastCall![1] as ArgumentsOf<'ConfirmBid'>;
  render(<ConfirmBid {...screenNames} {...facts} />);
  // Unknown costs must not hold the button back, so this has to be true even where the total reads
  // 'Loading'.
  expect(screen.getByLabelText(/Confirm bid/)).toBeEnabled();
  return screen
    .getAllByText(/./)
    .map(({ props }) => String(props.children))
    .join(' ');
}

const premiums = { currentBuyersPremium: 640, currentOverheadPremium: 32, totalBidAmount: 3872 };
const each = "3,200 GBP Max. Buyer's Premium (per lot): 640 GBP Overhead Premium (per lot): 32 GBP";

// For one lot the sum is 3,200 + 640 + 32 = 3,872. Two further lots make three, so the potential
// total is 3 × 3,872 = 11,616, and the labels of the other amounts gain '(per lot)'.
test.each<[what: string, told: object, furtherLots: number, words: string]>([
  [
    'a lot',
    premiums,
    0,
    "3,200 GBP Max. Buyer's Premium: 640 GBP Overhead Premium: 32 GBP Maximum Total: 3,872 GBP Total",
  ],
  [
    'several lots',
    premiums,
    2,
    `${each} Maximum Total (per lot): 3,872 GBP Potential Maximum Total: 11,616 GBP`,
  ],
  ['a lot with untold premiums', {}, 0, '3,200 GBP Maximum Total: Loading'],
])('what %s may cost at most', (_, told, additionalParcelLotsSelected, words) => {
  expect(readCosts(stepWith(told), additionalParcelLotsSelected)).toContain(words);
});

test('premiums that the house could reckon only later are told as well', () => {
  // The screen is opened with a step that lacks premiums, while the sale in the store has them for
  // the same bid of 3200, the amount by which the screen finds the step.
  const auction = auctionWith({ biddingInfo: { inOrder: [stepWith(premiums)] } as never });
  const useSale = jest.spyOn(saleStores.Timed, 'useSale');
  useSale.mockImplementation((_, select) => select({ auction } as never));
  expect(readCosts(stepWith({}))).toContain('Maximum Total: 3,872 GBP');
  // Gives the real hook back to the test that follows.
  useSale.mockRestore();
});

it('has clients who are registered wait for nothing that concerns only others', async () => {
  // Operations that are not skipped stay loading for good here. The button can work only if those
  // that it would wait for are skipped for a registered client.
  jest
    .mocked(graphqlClient.useOperation)
    .mockImplementation(
      (_operation, _variables, { skip = false } = {}) =>
        ({ state: 'loading', isLoading: !skip, reload: jest.fn() }) as never,
    );
  const auction = auctionWith({ paddleId: 7 });
  jest.mocked(saleStores.Timed.getAuction).mockReturnValue(auction);
  render(
    <ConfirmBid
      {...screenNames}
      {...ways}
      {...{ auction, maxBid: 700, nextBid: 500 }}
      lot={lotWith()}
    />,
  );
  // Forgets the calls of the first test, which would otherwise satisfy the expectation without
  // this press. The refusing answer itself is kept.
  enrolled.mockClear();
  await confirm();
  expect(enrolled).toHaveBeenCalled();
});

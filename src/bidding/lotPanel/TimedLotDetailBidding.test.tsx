/*
 * Tests the timed lot page as a whole, with the poll replaced by a mock and time moved by hand. A
 * helper renders the page once and then renders it again with other lot facts, poll answers or
 * visibility, so that each test plays a sequence of changes on one mounted component. The order of
 * steps matters, since the page reacts to differences from what it knew before.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { Auction, Lot } from '@/api/auction';
import { auctionWith, lotWith } from '@/auction/fixtures';
import * as engine from '@/navigation/engine/engine';
import { PageInView } from '@/ui/layers/pageInView';
import type { PolledBid } from './lotBidding';
import { TimedLotDetailBidding } from './TimedLotDetailBidding';
import { usePolledBid } from './usePolledBid';

jest.useFakeTimers();
// Only the insets are replaced, by zeros; the rest of the library stays real.
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual<object>('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, bottom: 0 }),
}));
jest.mock('./usePolledBid');

/**
 * The bid state object has to be present even without facts in it: the page takes its presence as
 * the sign that the poll has answered.
 */
const latest = (bidState: string) =>
  ({ lotV2LatestBid: { bidState }, lotV2BidState: { sold: {} } }) as PolledBid;

function page(first: Partial<Lot> = {}) {
  const onRefresh = jest.fn(async () => true);
  const leave = jest.fn();
  const section = (lot: Partial<Lot>, auction?: Partial<Auction>, isInView = true) => (
    <PageInView value={isInView}>
      <TimedLotDetailBidding
        auction={auctionWith({ currency: 'GBP', ...auction })}
        lot={{
          ...lotWith({ bidPlaced: true, currentBid: 700, ...lot }),
          estimateUponRequest: false,
        }}
        lotCell={null}
        onPlaceBidPressed={() => {}}
        onRefresh={onRefresh}
        navigateFromWithdrawnModal={leave}
      />
    </PageInView>
  );
  const { rerender } = render(section(first));
  return {
    onRefresh,
    leave,
    // Without a second argument the poll has told nothing, which differs from an answer without a
    // bid. The mock is set before rendering, because the page reads it during that render.
    show: (lot: Partial<Lot>, polled: PolledBid = {}, auction?: Partial<Auction>) => {
      jest.mocked(usePolledBid).mockReturnValue(polled);
      rerender(section(lot, auction));
    },
    // Renders the page as hidden behind another screen, while the poll mock keeps its last answer.
    cover: (lot: Partial<Lot>) => rerender(section(lot, undefined, false)),
  };
}
/** One movement follows the other only once the page was drawn in between. */
const wait = async () => {
  for (let step = 0; step < 3; step += 1) await act(async () => jest.advanceTimersByTime(1000));
};

beforeEach(() => {
  // The automatic mock would return undefined, which the page cannot destructure. Setting it here
  // also clears what an earlier test left behind.
  jest.mocked(usePolledBid).mockReturnValue({});
});

// The first answer is merely remembered, and a render without an answer is skipped, so the same
// CurrentBid afterwards is no change. Outbid makes the first call; the sale's new state makes the
// second, as the bid is still the same.
test('the page is loaded anew when the client’s bid stands otherwise than last told, and only then', () => {
  const { onRefresh, show } = page();
  show({}, latest('CurrentBid'));
  show({ currentBid: 800 });
  show({ currentBid: 800 }, latest('CurrentBid'));
  expect(onRefresh).not.toHaveBeenCalled();
  show({ currentBid: 900 });
  show({ currentBid: 900 }, latest('Outbid'));
  expect(onRefresh).toHaveBeenCalledTimes(1);
  show({ currentBid: 900 }, latest('Outbid'), { state: 'Closing' });
  expect(onRefresh).toHaveBeenCalledTimes(2);
});

// With steps of 800, 900 and 1,000, a recorded bid of 700 leads to 800. Once the poll tells
// 900.00, that outdoes the record and the next step is 1,000.
test('the next bid outdoes the price that was told last, whoever told it', () => {
  const inOrder = [800, 900, 1000].map((bid) => ({ bid }));
  const auction = { biddingInfo: { inOrder, bidTable: { bidIncrements: [] } } } as never;
  const { show } = page();
  show({}, {}, auction);
  screen.getByText('800 GBP');
  const { lotV2BidState } = latest('Outbid');
  const polled = { lotV2BidState: { ...lotV2BidState, currentBidV2: { amount: '900.00' } } };
  show({}, polled as PolledBid, auction);
  screen.getByText('1,000 GBP');
});

test('a withdrawn lot says so once its page is in view, and leads back who is still there', async () => {
  const front = jest.spyOn(engine, 'getFrontId').mockReturnValue('Room');
  const { leave, show, cover } = page();
  cover({ withdrawn: true });
  expect(screen.queryByText('Lot Withdrawn')).toBeNull();
  show({ withdrawn: true });
  screen.getByText('Lot Withdrawn');
  show({ withdrawn: false });
  await wait();
  expect(screen.queryByText('Lot Withdrawn')).toBeNull();
  expect(leave).not.toHaveBeenCalled();
  // Ends by offering the lot again, because the notice opens only when the withdrawn flag differs
  // from the one last noted. Without that, the second call would find no notice to press.
  const close = async () => {
    show({ withdrawn: true });
    fireEvent.press(screen.getByText('RETURN TO AUCTION'));
    await wait();
    show({ withdrawn: false });
  };
  await close();
  expect(leave).not.toHaveBeenCalled();
  front.mockReturnValue('');
  await close();
  expect(leave).toHaveBeenCalledTimes(1);
});

// The page starts with an unsold lot, so the sale happens while it is mounted. The second sale has
// no leader, and there the overlay must stay away although the lot is sold and its reserve met.
test('whoever wins before their own eyes is congratulated for a moment', async () => {
  const leader = { __typename: 'LotLeader', highBid: 700 } as const;
  const { show } = page({ leader, reserveMet: true });
  const won = 'You have won!';
  expect(screen.queryByText(won)).toBeNull();
  show({ leader, reserveMet: true, sold: true, state: 'Closed' });
  screen.getByText(won);
  await wait();
  expect(screen.queryByText(won)).toBeNull();
  show({ leader: undefined, state: 'Published' });
  show({ leader: undefined, state: 'Closed', reserveMet: true, sold: true });
  expect(screen.queryByText(won)).toBeNull();
});

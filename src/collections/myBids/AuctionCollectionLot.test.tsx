/*
 * Checks what a lot's row says about the client's bid, when it can be pressed, and what is read
 * aloud as the bid changes. Rows are rendered whole, so the label rules, the price rules and the
 * store of learnt bids are tested together. The bid, the highest bid and the sale price are
 * 50,000, 55,000 and 60,500, so the amount on screen shows which source was used. News is stored
 * by lot id outside the rows, which is why the test that teaches some uses a lot id of its own.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import type { MyBidsLot, MyBidsLotBid } from '@/api/myBids';
import { learnOwnBids } from '@/auction/ownBids';
import { PageInView } from '@/ui/layers/pageInView';
import { AuctionCollectionLot } from './AuctionCollectionLot';

const usd = (amount: number) => ({ amount: String(amount), currency: 'USD' });
/**
 * A lot that was sold with a visible price; cases override single fields to leave that path.
 */
const sold = {
  __typename: 'ResultVisible' as const,
  isSold: true,
  premiums: { finalPriceV2: usd(60_500) },
};
const withdrawn = { state: 'Withdrawn' as const };

/**
 * An undefined label means that no label may be there at all, not merely one without words.
 */
type Case = [
  bidState: MyBidsLotBid['bidState'],
  lot: Partial<MyBidsLot>,
  label: string | undefined,
  price: string,
];

const yourBid = 'Your bid : 50,000 USD';
const lotSold = 'Lot Sold : 60,500 USD';
/**
 * The reserve is not met here, so a lost lot tells its sale price only where a case sets
 * reserveMet to true.
 */
const bidding = { currentBidV2: usd(55_000), numberOfBids: 1, reserveMet: false };

const onPress = jest.fn();
/**
 * The lot's fields are spread last, so a case that gives a bidState replaces the default bidding
 * as a whole.
 */
const show = (
  bidState: MyBidsLotBid['bidState'],
  lot: Partial<MyBidsLot>,
  showsState = true,
  isStale = false,
) =>
  render(
    <AuctionCollectionLot
      bid={{
        bidState,
        amountV2: usd(50_000),
        lotCard: { lotId: '1', title: 'A lamp', creators: [], bidState: bidding, ...lot },
      }}
      onPress={onPress}
      isAuctionTimed
      showsState={showsState}
      isStale={isStale}
    />,
  );

// Being outbid outranks a withdrawal in the label, while a lead gives way to it. Won tells the
// sale price whatever the reserve; Lost does so only with the reserve met and isSold not false,
// hence the three Lost rows.
it.each<Case>([
  ['MaxBid', {}, 'The bid is with you', yourBid],
  ['Outbid', {}, 'You have been outbid', yourBid],
  ['MaxBid', { withdrawnState: withdrawn }, 'Lot withdrawn', yourBid],
  ['Outbid', { withdrawnState: withdrawn }, 'You have been outbid', yourBid],
  ['Won', { bidState: { ...bidding, sold } }, undefined, lotSold],
  ['Lost', { bidState: { ...bidding, reserveMet: true, sold } }, undefined, lotSold],
  ['Lost', { bidState: { ...bidding, sold } }, undefined, yourBid],
  [
    'Lost',
    { bidState: { ...bidding, reserveMet: true, sold: { ...sold, isSold: false } } },
    undefined,
    yourBid,
  ],
  ['Cancelled', {}, undefined, yourBid],
])('tells how the client stands: %s %j', (bidState, lot, label, price) => {
  show(bidState, lot);
  screen.getByText(price);
  if (label) screen.getByText(label);
  else expect(screen.queryByTestId('label')).toBeNull();
});

it('shows what is known of a lot, and opens one that is still there', () => {
  const estimate = {
    __typename: 'LowHighEstimate',
    lowEstimate: 1000,
    highEstimate: 2000,
  } as const;
  // The estimate has no currency of its own; the USD expected below comes from the client's bid.
  const { rerender } = show('Outbid', { estimate });
  screen.getByText('Estimate: 1,000 - 2,000\u00A0USD');
  screen.getByText('1 Bid, Reserve not met');
  screen.getByText('Highest bid is now 55,000\u00A0USD');
  fireEvent.press(screen.getByTestId('AuctionCollectionLot'));
  expect(onPress).toHaveBeenCalledWith('1');
  // The mock is shared by the whole file; without clearing it, the first press would fail the last
  // expectation of this test.
  onPress.mockClear();
  rerender(<></>);
  // Without word on the reserve, the line ends after the number of bids.
  show('Outbid', { bidState: { ...bidding, reserveMet: undefined } });
  screen.getByText('1 Bid');
  screen.unmount();
  show('Outbid', { withdrawnState: withdrawn }, false);
  expect(screen.queryByText('You have been outbid')).toBeNull();
  fireEvent.press(screen.getByTestId('AuctionCollectionLot'));
  expect(onPress).not.toHaveBeenCalled();
});

it('says what other pages have learnt since, and claims no lead that cannot be confirmed', () => {
  show('MaxBid', {}, true, true);
  // The label is still there with nothing but a no-break space in it, so the row keeps its height.
  expect(screen.getByTestId('label')).toHaveTextContent(/^\s*$/);
  learnOwnBids([['2', { bidState: 'Outbid', currentBid: 60_000 }]], 1);
  show('MaxBid', { lotId: '2' });
  screen.getByText('Highest bid is now 60,000\u00A0USD');
  screen.unmount();
  // The list still says MaxBid, so its record of the sale is left aside and the client's own bid
  // stays as the price.
  learnOwnBids([['2', { bidState: 'Won' }]], 2);
  show('MaxBid', { lotId: '2', bidState: { ...bidding, sold: { ...sold, premiums: undefined } } });
  screen.getByText(yourBid);
  expect(screen.queryByTestId('label')).toBeNull();
});

it('reads out how the client stands on a lot once that has changed before them', () => {
  jest.useFakeTimers();
  const said = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
  const row = (bidState: MyBidsLotBid['bidState'], isStale = false, isInView = true) => (
    <PageInView value={isInView}>
      <AuctionCollectionLot
        bid={{ bidState, lotCard: { lotId: '3', title: 'A lamp', subtitle: '1950', creators: [] } }}
        onPress={onPress}
        isAuctionTimed
        showsState
        isStale={isStale}
      />
    </PageInView>
  );
  const { rerender } = render(row('MaxBid'));
  // Renders the given rows one after another, lets a second pass for announcements that come late,
  // and returns only what was said since the call.
  const heardAfter = (...rows: ReturnType<typeof row>[]) => {
    said.mockClear();
    rows.forEach((each) => rerender(each));
    act(() => jest.advanceTimersByTime(1000));
    return said.mock.calls.map(([words]) => words);
  };
  // An unconfirmed lead has no words and leaves the last standing untouched, and CurrentBid reads
  // the same as MaxBid, so nothing is new.
  expect(heardAfter(row('MaxBid', true), row('CurrentBid'))).toEqual([]);
  expect(heardAfter(row('Outbid'))).toEqual(['A lamp, 1950: You have been outbid']);
  // The change happens out of view: it is noted in silence, and coming back into view does not
  // read it out afterwards.
  expect(heardAfter(row('MaxBid', false, false), row('MaxBid'))).toEqual([]);
  jest.useRealTimers();
});

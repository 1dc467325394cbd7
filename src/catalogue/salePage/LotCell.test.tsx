import { render, screen } from '@testing-library/react-native';
import type { Lot } from '@/api/auction';
import { auctionWith, lotWith } from '@/auction/fixtures';
import { LotCell, type LotCellProps } from './LotCell';
import { LotCellTitle } from './LotCellTitle';

jest.mock('@/following/QuickSaveButton', () => ({ QuickSaveContainer: () => null }));
jest.mock('./LotCellTitle', () => ({ LotCellTitle: jest.fn(() => null) }));

const onPress = jest.fn();
const rowOf = (facts?: Partial<Lot>, told?: Partial<LotCellProps>) => (
  <LotCell
    sale={auctionWith()}
    lot={{ ...lotWith(facts), isHidden: false }}
    onPress={onPress}
    displayPremiumLotAdvisoryModal={onPress}
    isSaleCaughtUp
    {...told}
  />
);

test('a row is drawn again when it shows something else, not whenever its sale is told anew', () => {
  const { rerender } = render(rowOf());
  rerender(rowOf());
  expect(LotCellTitle).toHaveBeenCalledTimes(1);
  rerender(rowOf({ currentBid: 600 }));
  rerender(rowOf({ currentBid: 600, withdrawn: true }));
  rerender(rowOf({ currentBid: 600 }));
  expect(LotCellTitle).toHaveBeenCalledTimes(3);
});

test('a row claims a lead only while the sale is followed without a gap, or the poll has just told it', () => {
  const leader = { __typename: 'LotLeader', highBid: 700 } as const;
  const lead = { bidPlaced: true, reserveMet: true, currentBid: 600, leader };
  const isClaimed = (told: Partial<LotCellProps>) => {
    render(rowOf(lead, told));
    return screen.queryByText(/is with you/i) !== null;
  };
  expect(isClaimed({})).toBe(true);
  expect(isClaimed({ isSaleCaughtUp: false })).toBe(false);
  expect(isClaimed({ isSaleCaughtUp: false, isLeadTold: true })).toBe(true);
});

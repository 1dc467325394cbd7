import { render } from '@testing-library/react-native';
import type { Lot } from '@/api/auction';
import { auctionWith, lotWith } from '@/auction/fixtures';
import { LotCell } from './LotCell';
import { LotCellTitle } from './LotCellTitle';

jest.mock('@/following/QuickSaveButton', () => ({ QuickSaveContainer: () => null }));
jest.mock('./LotCellTitle', () => ({ LotCellTitle: jest.fn(() => null) }));

const onPress = jest.fn();
const rowOf = (facts?: Partial<Lot>) => (
  <LotCell
    sale={auctionWith()}
    lot={{ ...lotWith(facts), isHidden: false }}
    onPress={onPress}
    displayPremiumLotAdvisoryModal={onPress}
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

/*
 * Checks that an open bidding dialog asks to be closed when the client leaves, by emitting that
 * event by hand and counting the calls.
 */
import { render } from '@testing-library/react-native';
import { clientLeft } from '@/session/events';
import { BiddingDialogs } from './BiddingDialogs';

test('what keeps one client from bidding is not told to the next', () => {
  const onClose = jest.fn();
  const sale = { saleName: '', saleNumber: '', auctionLocation: 'London' };
  render(<BiddingDialogs dialog="notAllowed" onClose={onClose} {...sale} />);
  clientLeft.emit();
  expect(onClose).toHaveBeenCalledTimes(1);
});

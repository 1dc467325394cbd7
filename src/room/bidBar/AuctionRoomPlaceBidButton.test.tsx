import { fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { AuctionRoomPlaceBidButton } from './AuctionRoomPlaceBidButton';
import type { LiveBid } from './useLiveBid';

const announced = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockReturnValue();
const press = jest.fn();
const release = jest.fn();

beforeEach(() => jest.clearAllMocks());

const motion = { fill: { set() {}, get: () => 0 }, label: { set() {}, get: () => 0 } } as never;

const button = (amount: number, phase: LiveBid['phase'] = 'idle', bidCapReached = false) => (
  <AuctionRoomPlaceBidButton
    bid={{ amount, phase, press, release }}
    motion={motion}
    offer={`Place bid for ${amount}`}
    isAbsenteeBid={false}
    bidCapReached={bidCapReached}
  />
);

/** What a phone's screen reader offers to do with the button. */
const actions = () => screen.getByRole('button').props.accessibilityActions as { name: string }[];
const choose = (actionName: string) =>
  fireEvent(screen.getByRole('button'), 'accessibilityAction', { nativeEvent: { actionName } });

it('lets go of the bid with the finger, so that a short tap bids nothing', () => {
  render(button(1000));
  fireEvent(screen.getByRole('button'), 'pressIn');
  expect([press, release].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  fireEvent(screen.getByRole('button'), 'pressOut');
  expect(release).toHaveBeenCalledTimes(1);
});

it('lets a screen reader bid the amount that it has read out, and no other', () => {
  render(button(1000));
  const [first] = actions();
  screen.rerender(button(1100));
  choose(first!.name);
  expect(press).not.toHaveBeenCalled();
  expect(announced).toHaveBeenCalledWith('Place bid for 1100');
  choose(actions()[0]!.name);
  expect(press).toHaveBeenCalledTimes(1);
  for (const closed of [button(1100, 'withYou'), button(1100, 'idle', true)]) {
    screen.rerender(closed);
    expect(actions()).toEqual([]);
  }
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { getBidDepartmentContactForAuctionLocation } from '@/core/vocabulary/bidDepartments';
import { AppText } from '@/ui/AppText';
import { useLearnMore } from './AuctionLearnMoreModal';

const mockTrack = jest.fn();
jest.mock('@/analytics/tracker', () => ({ trackEvent: (event: unknown) => mockTrack(event) }));
// As while it rises and goes down: the content is there, and can be pressed.
jest.mock('@/ui/layers/BottomSheet', () => ({
  BottomSheet: ({ renderContent }: { renderContent: () => unknown }) => renderContent(),
}));

function List() {
  const { onAuctionLearnMorePress, learnMore } = useLearnMore('Collection');
  const sale = { id: 'n1', name: 'Jewels', location: 'Geneva' };
  return (
    <>
      <AppText onPress={() => onAuctionLearnMorePress(sale)}>Learn more</AppText>
      {learnMore}
    </>
  );
}

it('names the department of the sale, and tells once of each use', () => {
  render(<List />);
  fireEvent.press(screen.getByText('Learn more'));
  const [, phone] = getBidDepartmentContactForAuctionLocation('Geneva');
  fireEvent.press(screen.getByText(phone));
  const understood = screen.getByText('I understand');
  // A sheet that is dragged down reports its close several times before it is drawn anew.
  act(() => {
    fireEvent.press(understood);
    fireEvent.press(understood);
  });
  fireEvent.press(understood);
  const told = mockTrack.mock.calls.map(([{ name, payload }]) => [
    name,
    payload.Source,
    payload['Interaction type'],
  ]);
  expect(told).toEqual([
    ['Pending Registration Alert Interaction', 'Collection', undefined],
    ['Action Needed To Bid Modal Interaction', 'Collection', 'Phone number'],
    ['Action Needed To Bid Modal Interaction', 'Collection', 'CTA'],
  ]);
});

import { act, render, screen } from '@testing-library/react-native';
import type { Session } from '@/api/auction';
import { useSale } from '@/auction/liveAuctionStore';
import { AuctionRoomSessionClosing } from './AuctionRoomSessionClosing';

jest.mock('@/auction/liveAuctionStore', () => ({ useSale: jest.fn() }));
jest.mock('@/navigation/screenLifecycle');

test('the next session is announced until it runs, and without a time once that has passed', () => {
  jest.useFakeTimers({ now: new Date('2026-03-05T09:00:20Z') });
  const nextSession = {
    id: 1,
    sessionTitle: 'Afternoon Session',
    sessionDate: '2026-03-05T09:02:00Z',
    state: 'PreOpen',
    lotNrRange: { __typename: 'LotsInSession', sessionId: 1, fromLotNr: 43, toLotNr: 90 },
  } as unknown as Session;
  let sessions = [nextSession];
  jest
    .mocked(useSale)
    .mockImplementation((_, select) => select({ auction: { sessions } } as never));
  render(
    <AuctionRoomSessionClosing
      componentId="notice"
      componentName="AuctionRoomSessionClosing"
      onClose={() => {}}
      auctionId="sale"
      auctionTitle="Jewels"
      currentSessionTitle="Morning Session"
      nextSession={nextSession}
    />,
  );
  const minutesPass = (minutes: number) => act(() => jest.advanceTimersByTime(minutes * 60_000));
  screen.getByText(/has concluded\. Afternoon Session will begin at .* with lot 43/);
  minutesPass(3);
  screen.getByText(/Afternoon Session will begin shortly with lot 43/);
  sessions = [{ ...nextSession, state: 'Open' }];
  minutesPass(1);
  expect(screen.queryByText(/will begin/)).toBeNull();
  screen.getByText(/Morning Session of Jewels has concluded/);
});

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { auctionWith, lotWith } from '@/auction/fixtures';
import { failure } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import * as graphqlClient from '@/session/graphqlClient';
import { ConfirmBid } from './ConfirmBid';
import { saleStores } from './saleStores';

jest.mock('@/navigation/commands');
jest.mock('@/navigation/alertBanners/showAlertBanner');
jest.mock('@/analytics/screenAnalytics');

const account = { id: '4', holderName: 'Ann', bidStatus: true, accountStatus: 'Active' };
/** All that the screen asks the house for. */
const data = { user: { accounts: [account] }, auction: { agreements: [] } };
jest
  .spyOn(graphqlClient, 'useOperation')
  .mockReturnValue({ state: 'ready', isLoading: false, reload: jest.fn(), data } as never);

const sale = auctionWith({ paddleId: undefined });
jest.spyOn(saleStores.Timed, 'getAuction').mockReturnValue(sale);
const enrolled = jest.spyOn(saleStores.Timed, 'enrollInAuction').mockResolvedValue(failure('No'));

it('registers and bids only for a client who has declared everything, and as they have declared it', async () => {
  render(
    <ConfirmBid
      componentId="Component1"
      componentName="ConfirmBid"
      auction={sale}
      lot={lotWith()}
      maxBid={700}
      nextBid={500}
      onRefused={jest.fn()}
      onFinished={jest.fn()}
      onLotWithdrawnCTAPressed={jest.fn()}
    />,
  );
  const confirm = () => act(async () => void fireEvent.press(screen.getByLabelText(/Confirm bid/)));
  await confirm();
  fireEvent.press(screen.getByText(StringConstants.iAmBiddingForSomeoneElse()));
  await confirm();
  expect(enrolled).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('checkbox'));
  await confirm();
  expect(enrolled).toHaveBeenCalledWith('sale', '4', true);
});

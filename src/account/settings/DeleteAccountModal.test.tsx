import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { success, type Result } from '@/core/result';
import * as alert from '@/platform/alert';
import * as auth from '@/session/authService';
import * as graphqlClient from '@/session/graphqlClient';
import { startNextSession } from '@/session/sessionCounter';
import { DeleteAccountModal } from './DeleteAccountModal';

const asked = jest.spyOn(alert, 'showAlert').mockReturnValue();
const signOut = jest.spyOn(auth, 'logout').mockResolvedValue(undefined);
const order = jest.spyOn(graphqlClient, 'runOperation');

test('neither a late yes nor a late answer of the house ends the stay of the next client', async () => {
  let answer!: (result: Result<unknown>) => void;
  order.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  render(<DeleteAccountModal />);
  const sayYes = () => act(async () => asked.mock.lastCall?.[2]?.[0]?.onPress?.());

  fireEvent.press(screen.getByRole('button'));
  startNextSession();
  await sayYes();
  expect(order).not.toHaveBeenCalled();

  fireEvent.press(screen.getByRole('button'));
  await sayYes();
  expect(order).toHaveBeenCalledTimes(1);
  startNextSession();
  await act(async () => answer(success({ deleteCustomerProfile: true })));
  expect(signOut).not.toHaveBeenCalled();
});

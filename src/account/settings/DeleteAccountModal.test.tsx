import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { connectionLost } from '@/core/connectionLost';
import { failure, success, type Result } from '@/core/result';
import * as alert from '@/platform/alert';
import * as auth from '@/session/authService';
import * as graphqlClient from '@/session/graphqlClient';
import { startNextSession } from '@/session/sessionCounter';
import { DeleteAccountModal } from './DeleteAccountModal';

jest.mock('@/navigation/engine/engine', () => ({
  ...jest.requireActual<object>('@/navigation/engine/engine'),
  whenInView: (_: string, show: () => void) => show(),
}));
const asked = jest.spyOn(alert, 'showAlert').mockReturnValue();
const signOut = jest.spyOn(auth, 'logout').mockResolvedValue(undefined);
const order = jest.spyOn(graphqlClient, 'runOperation');

beforeEach(() => order.mockReset());

const sayYes = () => act(async () => asked.mock.lastCall?.[2]?.[0]?.onPress?.());

test.each([
  ['is there, the client is told that it failed', true],
  ['is gone, they are signed out, and nothing has failed', false],
])('when the answer got lost and the account %s', async (_, isThere) => {
  order.mockResolvedValueOnce(failure(connectionLost()));
  jest.spyOn(auth, 'isLoggedIn').mockReturnValueOnce(isThere);
  // Whose login is refused has left.
  jest.spyOn(auth, 'startRefreshPromise').mockImplementationOnce(async () => {
    if (!isThere) startNextSession();
    return undefined;
  });
  render(<DeleteAccountModal />);
  fireEvent.press(screen.getByRole('button'));
  const before = asked.mock.calls.length;
  await sayYes();
  expect(asked.mock.calls.length - before).toBe(isThere ? 1 : 0);
  expect(screen.queryAllByRole('button')).toHaveLength(isThere ? 1 : 0);
});

test('neither a late yes nor a late answer of the house ends the stay of the next client', async () => {
  let answer!: (result: Result<unknown>) => void;
  order.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  render(<DeleteAccountModal />);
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

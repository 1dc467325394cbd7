import { act, renderHook } from '@testing-library/react-native';
import * as auth from '@/session/authService';
import * as password from '@/session/changePassword';
import { startNextSession } from '@/session/sessionCounter';
import { initialUser, InternalStore } from '@/session/user/userStore';
import { usePasswordChange } from './usePasswordChange';

test('the next client gets no mail for a new password that they have not asked for', async () => {
  const mail = jest.spyOn(password, 'triggerChangePassword');
  let renewed!: (tokens: never) => void;
  jest.spyOn(auth, 'getToken').mockReturnValue(new Promise((resolve) => (renewed = resolve)));
  const { result } = renderHook(() => usePasswordChange());
  await act(async () => void result.current.changePassword());
  startNextSession();
  const profile = { ...initialUser.profile, email: 'next@quorlen.example' };
  InternalStore.update({ ...initialUser, profile });
  await act(async () => renewed({ accessToken: 'next' } as never));
  expect(mail).not.toHaveBeenCalled();
});

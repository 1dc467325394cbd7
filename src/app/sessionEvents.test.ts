import { forgetSearches } from '@/search/tab/searchHistory';
import * as authService from '@/session/authService';
import { signedOut } from '@/session/events';
import { followSessionEvents } from './sessionEvents';

jest.mock('@/search/tab/searchHistory');

const forgets = () => {
  jest.mocked(forgetSearches).mockClear();
  void signedOut.emit();
  return jest.mocked(forgetSearches).mock.calls.length > 0;
};

it('leaves nothing of a client to the next one, even if the house never told who they were', () => {
  followSessionEvents();
  const { reactiveAuthState } = authService;
  reactiveAuthState.set('unauthenticated');
  // A visitor who signs in.
  expect(forgets()).toBe(false);
  reactiveAuthState.set('authenticated');
  expect(forgets()).toBe(true);
  // A start without a connection.
  jest.spyOn(authService, 'isRefreshOwed').mockReturnValue(true);
  reactiveAuthState.set('unauthenticated');
  expect(forgets()).toBe(true);
});

import { act, renderHook, waitFor } from '@testing-library/react-native';
import { itemFollowed, itemUnfollowed } from '@/analytics/screenAnalytics';
import { failure, success, type Result } from '@/core/result';
import { reactiveAuthState, reactiveTokenInfo } from '@/session/authService';
import { runOperation } from '@/session/graphqlClient';
import { onResume } from '@/core/onResume';
import { isSaveUnderWay, setSaved, useIsSaved } from './saves';

jest.mock('@/session/graphqlClient', () => ({ runOperation: jest.fn(), clientApiContext: {} }));
jest.mock('@/analytics/screenAnalytics');
jest.mock('@/core/onResume', () => ({ onResume: jest.fn() }));
const comeBack = jest.mocked(onResume).mock.calls[0]![0];

type Asked = { name: string; ids: string[]; answer: (result: Result<unknown>) => Promise<void> };

test('hearts ask together, and an answer that is older than a press doesn’t undo it', async () => {
  const asked: Asked[] = [];
  jest.mocked(runOperation).mockImplementation(
    ({ name }, variables) =>
      new Promise((resolve) => {
        const ids = Object.values(variables as Record<string, string>);
        asked.push({ name, ids, answer: (result) => act(async () => resolve(result as never)) });
      }),
  );
  reactiveAuthState.set('authenticated');
  const expirationDate = new Date(Date.now() + 60_000);
  reactiveTokenInfo.set({ accessToken: 'a', idToken: '', tokenType: 'Bearer', expirationDate });

  const hearts = Array.from({ length: 60 }, (_, index) => ({
    id: String(index),
    saveableType: index % 2 ? ('Lot' as const) : ('Auction' as const),
  }));
  const { result } = renderHook(() => hearts.map(useIsSaved));
  await waitFor(() => expect(asked.map(({ ids }) => ids.length)).toEqual([50, 10]));
  expect(asked[0]!.ids.slice(0, 2)).toEqual(['0', '2']);

  const [heart, other] = [hearts[0]!, hearts[2]!];
  const saving = setSaved(heart, true, undefined, 'page');
  await waitFor(() => expect(result.current[0]).toBe(true));
  expect(isSaveUnderWay(heart)).toBe(true);
  await asked[2]!.answer(success({}));
  await saving;
  expect(itemFollowed).toHaveBeenCalledTimes(1);
  await asked[0]!.answer(success({ item0: { isSaved: false }, item1: { isSaved: true } }));
  await waitFor(() => expect(result.current[2]).toBe(true));
  expect(result.current.slice(0, 4)).toEqual([true, undefined, true, undefined]);

  // What the house refuses is taken back.
  const refused = setSaved(other, false, undefined, 'page');
  await waitFor(() => expect(result.current[2]).toBe(false));
  await asked[3]!.answer(failure(new Error('GraphQL error: No')));
  await waitFor(() => expect(asked[4]?.ids).toEqual([other.id]));
  await asked[4]!.answer(success({ item0: { isSaved: true } }));
  await refused;
  await waitFor(() => expect(result.current[2]).toBe(true));

  // An order whose answer got lost has arrived all the same.
  const lost = failure(new Error('Network request failed'));
  const unanswered = setSaved(other, false, undefined, 'page');
  await asked[5]!.answer(lost);
  await waitFor(() => expect(asked[6]?.ids).toEqual([other.id]));
  await asked[6]!.answer(success({ item0: { isSaved: false } }));
  await unanswered;
  await waitFor(() => expect(result.current[2]).toBe(false));
  expect(itemUnfollowed).toHaveBeenCalledTimes(1);

  // All ask again with the connection or the foreground: one was changed on another device.
  await asked[1]!.answer(lost);
  comeBack();
  await waitFor(() => expect(asked.slice(7).map(({ ids }) => ids.length)).toEqual([50, 10]));
  await asked[7]!.answer(success({ item0: { isSaved: false } }));
  await waitFor(() => expect(result.current[0]).toBe(false));
});

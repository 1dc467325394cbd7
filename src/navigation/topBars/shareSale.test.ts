import { act, renderHook } from '@testing-library/react-native';
import { Share } from 'react-native';
import { success } from '@/core/result';
import * as graphqlClient from '@/session/graphqlClient';
import { useShareLot } from './shareSale';

jest.spyOn(graphqlClient, 'useOperation').mockReturnValue({} as never);
const shared = jest.spyOn(Share, 'share').mockResolvedValue({ action: Share.sharedAction });
let answer: (url: string) => void;
jest.spyOn(graphqlClient, 'runOperation').mockImplementation(
  () =>
    new Promise<never>((resolve) => {
      answer = (url) => resolve(success({ lot: { url } }) as never);
    }),
);

it('opens one sheet however often a client presses on a slow line, and none over the next lot', async () => {
  const { result, rerender } = renderHook(useShareLot, { initialProps: 'first' });
  const press = () => void result.current();
  press();
  press();
  await act(async () => answer('/first'));
  expect(shared).toHaveBeenCalledTimes(1);

  press();
  const answerLate = answer;
  rerender('second');
  press();
  await act(async () => answerLate('/first'));
  expect(shared).toHaveBeenCalledTimes(1);
  await act(async () => answer('/second'));
  expect(JSON.stringify(shared.mock.lastCall)).toContain('/second');
});

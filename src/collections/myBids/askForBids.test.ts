/*
 * Plays out slow and failed answers on a fake clock and checks which answer askForBids returns and
 * how often it asked.
 */
import { GetMyBidsDocument } from '@/api/myBids';
import { failure, success } from '@/core/result';
import { runOperation } from '@/session/graphqlClient';
import { askForBids } from './askForBids';

jest.mock('@/session/graphqlClient', () => ({ runOperation: jest.fn(), clientApiContext: {} }));

/**
 * A failure comes back as a value, not as a rejected promise.
 */
const lost = failure(new Error('Network request failed'));

/** Asks a house that answers each question after so many seconds, or with nothing at all. */
async function ask(answers: (number | typeof lost)[], isAutoRetry = false) {
  // Reset for each question, so that neither calls nor unused answers carry over.
  const asked = jest.mocked(runOperation).mockReset();
  for (const [index, answer] of answers.entries()) {
    // Each answer carries its index as value, which tells the first question from the second.
    asked.mockImplementationOnce(async () => {
      if (typeof answer !== 'number') return answer;
      await new Promise((resolve) => setTimeout(resolve, answer * 1000));
      return success(index);
    });
  }
  // Not awaited yet: the answer can't come before the fake timers have run.
  const answer = askForBids(GetMyBidsDocument, {}, { isShown: true, isAutoRetry });
  await jest.runAllTimersAsync();
  return { result: await answer, asked: asked.mock.calls.length };
}

test('a house that is silent is asked twice, and whichever answer comes first counts', async () => {
  jest.useFakeTimers();
  expect(await ask([1])).toMatchObject({ result: { value: 0 }, asked: 1 });
  expect(await ask([6, 6])).toMatchObject({ result: { value: 0 }, asked: 2 });
  // The second question goes out after 4 seconds and is answered at 5, ahead of the first at 9.
  expect(await ask([9, 1])).toMatchObject({ result: { value: 1 }, asked: 2 });
  expect(await ask([lost, 1])).toMatchObject({ result: { value: 1 }, asked: 2 });
  expect(await ask([6, lost])).toMatchObject({ result: { value: 0 }, asked: 2 });
  expect(await ask([lost, lost])).toMatchObject({ result: lost, asked: 2 });
  // In an outage, once is enough.
  expect(await ask([lost], true)).toMatchObject({ result: lost, asked: 1 });
  jest.useRealTimers();
});

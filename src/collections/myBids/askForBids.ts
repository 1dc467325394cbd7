import type { Operation } from '@/api/codec';
import type { Result } from '@/core/result';
import { shortLimit, withTimeLimit } from '@/core/timeLimit';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import type { PageRequest } from '@/session/personalPages';

/** How long the house may keep silent before it is asked once more. */
const patience = 4000;

/**
 * Asks how the client stands. Over bids that are shown already it tries twice in a short time: one lost
 * answer is no outage, and nobody shall read for long what was true before. On a slow line, the first question
 * may still be answered sooner than the second. In an outage, once is enough.
 */
export async function askForBids<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  { isShown, isAutoRetry }: Pick<PageRequest, 'isShown' | 'isAutoRetry'>,
): Promise<Result<Data>> {
  const ask = (timeLimit?: number) =>
    runOperation(operation, variables, {
      context: { ...clientApiContext, timeLimit },
      fetchPolicy: 'no-cache',
    });
  if (!isShown) return ask();
  const first = ask(shortLimit);
  if (isAutoRetry) return first;
  const early = await withTimeLimit(patience, () => first).catch(() => undefined);
  if (early?.ok) return early;
  const second = ask(shortLimit);
  const sooner = await Promise.race([first, second]);
  if (sooner.ok) return sooner;
  const [one, other] = await Promise.all([first, second]);
  return one.ok ? one : other;
}

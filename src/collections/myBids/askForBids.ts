import type { Operation } from '@/api/codec';
import type { Result } from '@/core/result';
import { withTimeLimit } from '@/core/timeLimit';
import { clientApiContext, runOperation } from '@/session/graphqlClient';

/** How long the house may keep silent before it is asked once more, and before that has failed, too. */
const brief = 4000;
const patient = 10_000;

/**
 * Asks how the client stands. Over bids that are shown already it tries twice in a short time: one lost
 * answer is no outage, and nobody shall read for long what was true before. On a slow line, the first question
 * may still be answered sooner than the second. In an outage, once is enough.
 */
export async function askForBids<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  isShown = false,
  isUnasked = false,
): Promise<Result<Data>> {
  const ask = (timeLimit?: number) =>
    runOperation(operation, variables, {
      context: { ...clientApiContext, timeLimit },
      fetchPolicy: 'no-cache',
    });
  if (!isShown) return ask();
  const first = ask(patient);
  if (isUnasked) return first;
  const early = await withTimeLimit(brief, () => first).catch(() => undefined);
  if (early?.ok) return early;
  const second = ask(patient);
  const sooner = await Promise.race([first, second]);
  if (sooner.ok) return sooner;
  const [one, other] = await Promise.all([first, second]);
  return one.ok ? one : other;
}

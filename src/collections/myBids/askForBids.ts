import type { Operation } from '@/api/codec';
import type { Result } from '@/core/result';
import { getToken } from '@/session/auth';
import { clientApiContext, runOperation } from '@/session/graphqlClient';

/** How long the house may keep silent before it is asked once more, and before that has failed, too. */
const brief = 4000;
const patient = 10_000;

/**
 * Asks how the client stands. Over bids that are shown already it tries twice in a short time: one lost
 * answer is no outage, and nobody shall read for long what was true before. In an outage, once is enough.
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
  // Its renewal tells nothing of the house's silence.
  await getToken();
  const answer = isUnasked ? undefined : await ask(brief);
  return answer?.ok ? answer : ask(patient);
}

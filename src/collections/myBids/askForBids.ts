import type { Operation } from '@/api/codec';
import type { Result } from '@/core/result';
import { clientApiContext, runOperation } from '@/session/graphqlClient';

/** How long the house may keep silent before what the screen tells of a lead is doubted. */
const patience = 4000;

/**
 * Asks how the client stands. Over bids that are shown already it tries twice in a short time: one
 * lost answer is no outage, and nobody shall go on reading for a minute that they lead.
 */
export async function askForBids<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  isShown = false,
): Promise<Result<Data>> {
  const context = isShown ? { ...clientApiContext, timeLimit: patience } : clientApiContext;
  const ask = () => runOperation(operation, variables, { context, fetchPolicy: 'no-cache' });
  const answer = await ask();
  return answer.ok || !isShown ? answer : ask();
}

import type { Operation } from '@/api/codec';
import { success, type Result } from '@/core/result';
import { clientApiContext, runOperation } from './graphqlClient';

/**
 * Orders something on the client API. After an error nobody knows whether the house has carried the order
 * out: `isDone` asks how things stand, so that nobody is told the opposite. An order that proves to be
 * done has no answer to give.
 */
export async function runOrder<Variables, Data>(
  order: Operation<Variables, Data>,
  variables: Variables,
  isDone: () => Promise<boolean>,
): Promise<Result<Data | undefined>> {
  const answer = await runOperation(order, variables, { context: clientApiContext });
  return !answer.ok && (await isDone()) ? success(undefined) : answer;
}

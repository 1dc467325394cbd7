import type { Operation } from '@/api/codec';
import { success, type Result } from '@/core/result';
import { clientApiContext, runOperation } from './graphqlClient';
import { isHouseRefusal } from './houseRefusal';

/**
 * Orders something on the client API. Of an order whose answer got lost nobody knows whether the house
 * has carried it out: `isDone` asks how things stand, so that nobody is told the opposite. An order that
 * proves to be done has no answer to give.
 */
export async function runOrder<Variables, Data>(
  order: Operation<Variables, Data>,
  variables: Variables,
  isDone: () => Promise<boolean>,
): Promise<Result<Data | undefined>> {
  const answer = await runOperation(order, variables, { context: clientApiContext });
  const isLost = !answer.ok && !isHouseRefusal(answer.error);
  return isLost && (await isDone()) ? success(undefined) : answer;
}

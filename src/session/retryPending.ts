import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { filter, startWith, Subject, switchMap, take, throttleTime } from 'rxjs';
import { onResume } from '@/core/onResume';
import { sharingTime } from '@/core/timeLimit';

/** Names a query that is to go out once more, or none for all that are under way. */
const retries = new Subject<string | undefined>();
const keyOf = (name: string | undefined, variables: unknown) =>
  `${name} ${JSON.stringify(variables)}`;

/** To be called by whoever may share the answer to a query that is under way already. */
export const retryPending = (name: string, variables: unknown): void =>
  retries.next(keyOf(name, variables));

onResume(() => retries.next(undefined));

/**
 * What is under way may wait on a line that has died, and would hold up all who ask for it, and other requests
 * as well. So it goes out once more when it is asked again, or when the client or the connection comes back.
 */
export const retryPendingLink = new ApolloLink((operation, forward) => {
  if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);
  const own = keyOf(operation.operationName, operation.variables);
  return retries.pipe(
    filter((key = own) => key === own),
    startWith(own),
    throttleTime(sharingTime),
    switchMap(() => forward(operation)),
    take(1),
  );
});

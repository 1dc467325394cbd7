import { useEffect, useEffectEvent, useRef } from 'react';
import type { OperationState } from './graphqlClient';

/** Why the answer is missing, if it is. */
export const failureOf = (answer: { state: string; error?: Error }): Error | undefined =>
  answer.state === 'failed' ? answer.error : undefined;

/**
 * Tells of every failure of an operation that is followed, once each. What is said of it on a page that
 * others cover would be taken to be about the page in view: a page that doesn't ask again by itself waits
 * with it, by `canTell`, until the client is back.
 */
export function useFailure(
  answer: OperationState<unknown> | { state: 'visitor' },
  tell: (error: Error) => void,
  canTell = true,
): void {
  const isTold = useRef(false);
  const tellFailure = useEffectEvent(() => {
    if (answer.state !== 'failed') {
      isTold.current = false;
    } else if (canTell && !isTold.current) {
      isTold.current = true;
      tell(answer.error);
    }
  });
  useEffect(() => tellFailure(), [answer.state, canTell]);
}

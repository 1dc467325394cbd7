import { useEffect, useEffectEvent } from 'react';
import type { OperationState } from './graphqlClient';

/** Why the answer is missing, if it is. */
export const failureOf = (answer: { state: string; error?: Error }): Error | undefined =>
  answer.state === 'failed' ? answer.error : undefined;

/** Tells of every failure of an operation that is followed, once each. */
export function useFailure(
  answer: OperationState<unknown> | { state: 'visitor' },
  tell: (error: Error) => void,
): void {
  const tellFailure = useEffectEvent(() => {
    if (answer.state === 'failed') tell(answer.error);
  });
  useEffect(() => tellFailure(), [answer.state]);
}

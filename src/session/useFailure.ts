import { useEffect, useEffectEvent, useRef } from 'react';
import { useIsInView } from '@/ui/layers/pageInView';
import type { OperationState } from './graphqlClient';

/** Why the answer is missing, if it is. */
export const failureOf = (answer: { state: string; error?: Error }): Error | undefined =>
  answer.state === 'failed' ? answer.error : undefined;

/**
 * Tells of every failure of an operation that is followed, once each. On a page that others cover this
 * waits until the client is back, who would take it to be about the page in view.
 */
export function useFailure(
  answer: OperationState<unknown> | { state: 'visitor' },
  tell: (error: Error) => void,
): void {
  const isInView = useIsInView();
  const isTold = useRef(false);
  const tellFailure = useEffectEvent(() => {
    if (answer.state !== 'failed') {
      isTold.current = false;
    } else if (isInView && !isTold.current) {
      isTold.current = true;
      tell(answer.error);
    }
  });
  useEffect(() => tellFailure(), [answer.state, isInView]);
}

import { useEffect, useEffectEvent, useRef } from 'react';
import type { Operation } from '@/api/codec';
import { useObservable } from '@/core/stores/observable';
import { reactiveAuthState, tokenInitIsInProgress, useToken } from './authService';
import {
  clientApiContext,
  useOperation,
  type OperationState,
  type UseOperationOptions,
} from './graphqlClient';

/** As `OperationState`; of a visitor nothing is asked. */
export type PersonalState<Data> =
  OperationState<Data> | { state: 'visitor'; reload: () => Promise<void>; isLoading: false };

const nothingToAsk = { reload: async () => {}, isLoading: false } as const;

/**
 * Follows a query for what belongs to the client, on the client API unless another context is given.
 * It asks while somebody is signed in. What has failed is asked once more for each new token: the old
 * one may have been the reason.
 */
export function usePersonalOperation<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  options: UseOperationOptions = {},
): PersonalState<Data> {
  const token = useToken();
  const isOpen = tokenInitIsInProgress(useObservable(reactiveAuthState));
  const answer = useOperation(operation, variables, {
    context: clientApiContext,
    ...options,
    skip: !token || options.skip,
  });

  const retriedWith = useRef<string>(undefined);
  const tryAgain = useEffectEvent(() => {
    const hasFailed = answer.state === 'failed' && !answer.isLoading;
    if (!hasFailed || !token || retriedWith.current === token) return;
    retriedWith.current = token;
    void answer.reload();
  });
  useEffect(() => tryAgain(), [token, answer.state, answer.isLoading]);

  if (token) return answer;
  return isOpen
    ? { ...nothingToAsk, state: 'loading', isLoading: true }
    : { ...nothingToAsk, state: 'visitor' };
}

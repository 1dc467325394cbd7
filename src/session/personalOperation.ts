import { useEffect, useEffectEvent, useRef } from 'react';
import type { Operation } from '@/api/codec';
import { connectionLost } from '@/core/connectionLost';
import { hasToken, retryTokenRefresh, useClientState, useToken } from './authService';
import {
  clientApiContext,
  useOperation,
  type OperationState,
  type UseOperationOptions,
} from './graphqlClient';

/** As `OperationState`; of a visitor nothing is asked. */
type PersonalState<Data> =
  OperationState<Data> | { state: 'visitor'; reload: () => Promise<boolean>; isLoading: false };

const nothingToAsk = { reload: async () => true, isLoading: false } as const;

/** Nothing can be asked before the client has a token again. */
const withoutToken = {
  state: 'failed',
  error: connectionLost(),
  reload: async () => {
    await retryTokenRefresh();
    return hasToken();
  },
  isLoading: false,
} as const;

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
  const client = useClientState();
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

  switch (client) {
    case 'signed in':
      return answer;
    case 'unknown':
      return { ...nothingToAsk, state: 'loading', isLoading: true };
    case 'without token':
      return withoutToken;
    case 'visitor':
      return { ...nothingToAsk, state: 'visitor' };
  }
}

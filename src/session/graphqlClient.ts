import type { ApolloClient, InMemoryCache } from '@apollo/client';
import type { DocumentNode } from 'graphql';
import { useState } from 'react';
import type { Operation } from '@/api/codec';
import { findHoles, type Path } from '@/api/findHoles';
import { captureException, codeLocation } from '@/core/errors/errorReporting';
import { failure, success, type Result } from '@/core/result';
import { useAutoRetry } from '@/ui/useAutoRetry';
import { signedOut, tokenRefreshed } from './events';
import { sessionGuard } from './sessionCounter';

export type GraphqlClient = ApolloClient;

/** Where and how an operation is sent; without a word it goes to the customer API. */
export type OperationContext = {
  clientApi?: boolean;
  /** Sends the operation to this address instead of one of the two endpoints. */
  uri?: string;
  headers?: Record<string, string>;
  /** After so many milliseconds without an answer the operation has failed, else after a minute. */
  timeLimit?: number;
  /** What the house says to a visitor is no answer. So it is without a word for `me` and for orders. */
  isPersonal?: boolean;
  /** Sends the operation in the name of this client, whoever is signed in by now. */
  accessToken?: string;
};

export const clientApiContext: OperationContext = { clientApi: true };

let apollo: typeof import('./apollo') | undefined;
let client: GraphqlClient | undefined;
let creating: Promise<GraphqlClient> | undefined;

let giveClient: (client: GraphqlClient) => void;
/**
 * Whoever asks the house before the start of the app has fetched the client waits for it: no question
 * has it fetched beside what a newcomer reads first.
 */
const firstClient = new Promise<GraphqlClient>((resolve) => (giveClient = resolve));

/** It is there before any screen that asks the house. */
export function createGraphqlClient(): Promise<GraphqlClient> {
  creating = import('./apollo').then((loaded) => {
    apollo = loaded;
    client = loaded.createClient();
    giveClient(client);
    return client;
  });
  creating.catch(() => {
    creating = undefined;
  });
  return creating;
}

/** Fetches the one client. If that failed, the next call tries again. */
export const loadGraphqlClient = (): Promise<GraphqlClient> => creating ?? createGraphqlClient();

export function getClient(): GraphqlClient {
  if (!client) throw new Error('GraphQL client is not ready');
  return client;
}

export const getGraphqlClient = getClient;

/**
 * Frees what the cache has worked out of its answers, which is ten times as large as they are. Pages
 * that are turned by the dozen call it as they go; the answers themselves stay.
 */
export const trimCache = (): void =>
  void (getClient().cache as InMemoryCache).gc({ resetResultCache: true });

/**
 * Runs an untyped query once, on the client API unless another context is given. Errors of the
 * server come back beside the data that could be had.
 */
export const queryGraphql = async (
  query: DocumentNode,
  context: OperationContext = clientApiContext,
) => (await firstClient).query({ query, context: { ...context }, errorPolicy: 'all' });

const asError = (error: unknown) => (error instanceof Error ? error : new Error(String(error)));

function decode<Data>(operation: Operation<never, Data>, json: unknown): Result<Data> {
  try {
    return success(operation.parse(json));
  } catch (error) {
    return failure(asError(error));
  }
}

type OperationOptions = {
  context?: OperationContext;
  fetchPolicy?: 'cache-first' | 'network-only' | 'no-cache';
  /**
   * With "all", as without a word, an answer that came with errors counts as long as it can be read;
   * with "none" it has failed.
   */
  errorPolicy?: 'none' | 'all';
  /** Fills the places that the house could not (`findHoles`), before such an answer is read. */
  fillGaps?: (data: unknown, gaps: Path[]) => unknown;
};

/**
 * Runs a typed query or mutation once. It never rejects: a lost connection, an error of the server
 * and an answer that cannot be read all come back as a failure.
 */
export async function runOperation<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  options: OperationOptions = {},
): Promise<Result<Data>> {
  const sameSession = sessionGuard();
  const result = await send(operation, variables, options, sameSession);
  // What was asked for another client, or cut off by the change of clients, is asked again.
  const asksAgain = operation.kind === 'query' && !sameSession();
  return asksAgain ? runOperation(operation, variables, options) : result;
}

/** What the server could tell beside its errors, if that is anything. */
function partIn(error: unknown): { data: unknown; errors: readonly unknown[] } | undefined {
  if (!apollo?.CombinedGraphQLErrors.is(error)) return undefined;
  const { data, errors } = error;
  const isAnything = Object.values(data ?? {}).some((value) => value !== null);
  return isAnything ? { data, errors } : undefined;
}

async function send<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  {
    context,
    fetchPolicy = 'cache-first',
    errorPolicy = 'all',
    fillGaps = (data) => data,
  }: OperationOptions,
  sameSession: () => boolean,
): Promise<Result<Data>> {
  const json = operation.serializeVariables(variables);
  // Who asks past the cache wants to know what is now, not what another question is being told.
  const isShared = operation.kind === 'query' && fetchPolicy === 'cache-first';
  const request = {
    variables: json,
    context: { ...context, sameSession, queryDeduplication: isShared },
  };
  try {
    const house = client ?? (await firstClient);
    const document = apollo!.documentOf(operation);
    if (isShared) apollo!.retryPending(operation.name, json);
    const { data } =
      operation.kind === 'mutation'
        ? await house.mutate({
            ...request,
            mutation: document,
            fetchPolicy: fetchPolicy === 'no-cache' ? fetchPolicy : 'network-only',
          })
        : await house.query({ ...request, query: document, fetchPolicy });
    return decode(operation, data);
  } catch (error) {
    // Half an answer must not enter the cache, where nobody would see what it lacks.
    const part = errorPolicy === 'all' ? partIn(error) : undefined;
    const decoded =
      part && decode(operation, fillGaps(part.data, findHoles(part.data, part.errors)));
    return decoded?.ok ? decoded : failure(asError(error));
  }
}

export type OperationState<Data> = (
  { state: 'loading' } | { state: 'failed'; error: Error } | { state: 'ready'; data: Data }
) & {
  /**
   * Asks the server again, whatever the cache holds. It never rejects, but tells whether there was an
   * answer: without one, what was there stays.
   */
  reload: () => Promise<boolean>;
  /** The server is being asked, for the first time or again: then the state is still the old one. */
  isLoading: boolean;
  /** The latest answer lacks something, or everything: another may bring it. */
  isIncomplete?: boolean;
};

export type UseOperationOptions = Pick<OperationOptions, 'context' | 'errorPolicy'> & {
  fetchPolicy?: OperationOptions['fetchPolicy'] | 'cache-and-network';
  /** Asks nothing yet, as while a variable is missing; the state is "loading" until it asks. */
  skip?: boolean;
  /** Asks again after so many milliseconds, for as long as the component is shown. */
  pollInterval?: number;
  /**
   * Goes on asking after a failure (`useAutoRetry`): for what a page offers to try again, not for what it has
   * gone on without.
   */
  autoRetry?: boolean;
};

const nothing = () => {};

/**
 * Follows a typed query: the component is drawn again when its answer changes. Unlike a question that
 * is asked once, it takes half an answer only with the error policy "all".
 */
export function useOperation<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  { errorPolicy = 'none', autoRetry = false, ...options }: UseOperationOptions = {},
): OperationState<Data> {
  const json = operation.serializeVariables(variables);
  const answer = apollo!.useQuery(apollo!.documentOf(operation), {
    ...options,
    client: getClient(),
    variables: json,
  });
  const { data, refetch } = answer;
  const ask = () => {
    apollo!.retryPending(operation.name, json);
    return refetch().then(
      () => true,
      () => false,
    );
  };
  /** The latest failure, while a try runs that nobody has asked for. */
  const [kept, keep] = useState<Error>();
  const error = answer.error ?? kept;
  const known = data ?? (errorPolicy === 'all' ? partIn(error)?.data : undefined);
  useAutoRetry(autoRetry && known === undefined ? error : undefined, () => {
    keep(error);
    void ask().then(() => keep(undefined));
  });
  const common = {
    reload: () => {
      keep(undefined);
      return ask();
    },
    isLoading: answer.loading && !kept,
    isIncomplete: error !== undefined,
  };
  if (known === undefined) {
    return error
      ? { state: 'failed', error: asError(error), ...common }
      : { state: 'loading', ...common };
  }
  const decoded = decode(operation, known);
  return decoded.ok
    ? { state: 'ready', data: decoded.value, ...common }
    : { state: 'failed', error: decoded.error, ...common };
}

/** Changes the cached answer of a query, if there is one; whoever follows the query sees it. */
export function updateCached<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  change: (data: Data) => Data,
): void {
  getClient().cache.updateQuery<unknown>(
    { query: apollo!.documentOf(operation), variables: operation.serializeVariables(variables) },
    (json) => (json ? operation.serialize(change(operation.parse(json))) : undefined),
  );
}

/** The cache holds what the last client was shown; what is on the screen now is asked anew. */
signedOut.subscribe(() => {
  if (apollo) apollo.visitor.hasAsked = false;
  return client?.resetStore().catch((error: unknown) => {
    // Pages that are left meanwhile wait for nothing any more.
    if (asError(error).name === 'AbortError') return;
    captureException(
      error,
      'GraphQL Store Reset - Failed to reset the store during logout',
      'warning',
      undefined,
      codeLocation('UserStore-Calvoro', 'logout'),
    );
  });
});

/** While the tokens could not be renewed, the client was answered as a visitor. */
tokenRefreshed.subscribe(async () => {
  if (!apollo?.visitor.hasAsked) return;
  apollo.visitor.hasAsked = false;
  await client?.cache.reset();
  await client?.refetchObservableQueries().catch(nothing);
});

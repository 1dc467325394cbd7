import { ApolloLink, CombinedGraphQLErrors, HttpLink, ServerError } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';
import { ErrorLink } from '@apollo/client/link/error';
import { Kind, OperationTypeNode, type DocumentNode } from 'graphql';
import { catchError, from, map, mergeMap, tap, throwError, timeout } from 'rxjs';
import { connectionLost } from '@/core/connectionLost';
import { nowInSeconds } from '@/core/deviceClock';
import { getAppVersion, isIOS } from '@/core/devices';
import {
  captureException,
  capturePromiseException,
  codeLocation,
  createTags,
} from '@/core/errors/errorReporting';
import { addBreadcrumb } from '@/core/errors/errorService';
import { learnHouseTime } from '@/core/houseTime';
import * as AppEnvironment from '@/core/settings/environment';
import { usualLimit } from '@/core/timeLimit';
import * as Auth from './authService';
import { retryPendingLink } from './retryPending';

const file = 'GraphqlClient-Calvoro';

const endpoint = (context: ApolloLink.OperationContext) =>
  context.clientApi === true ? AppEnvironment.getClientApiURL() : AppEnvironment.getPelquinURL();

/** Screens recognise failures by their words, on which neither servers nor browsers agree. */
const wordingLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    map((result) =>
      result.errors
        ? {
            ...result,
            errors: result.errors.map((error) => ({
              ...error,
              message: `GraphQL error: ${error.message}`,
            })),
          }
        : result,
    ),
    catchError((reason) => throwError(() => connectionLost(reason))),
  ),
);

/** The server's own name for the request, which finds it in the server's logs. */
function traceId(context: ApolloLink.OperationContext): string | null {
  const header = context.clientApi ? 'uber-trace-id' : 'x-pelquin-trace-id';
  return context.response?.headers?.get(header) ?? null;
}

/**
 * What cannot be had at the moment, and why: the line itself, or an operation that the server fails to
 * answer. Lists ask again and again, and of an outage one report is enough.
 */
const outages = new Map<string, string>();
const line = 'line';

const answeredLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap(({ errors }) => {
      outages.delete(line);
      if (!errors) outages.delete(operation.operationName ?? '');
    }),
  ),
);

/** An answer without data or errors tells nothing, and would leave whoever asked waiting for ever. */
const emptyAnswerLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap(({ data, errors }) => {
      if (data || errors) return;
      const { response } = operation.getContext() as { response: Response };
      throw new ServerError('The answer is empty', {
        response,
        bodyText: JSON.stringify({ data }),
      });
    }),
  ),
);

const errorLink = new ErrorLink(({ error, operation }) => {
  const isAnswer = CombinedGraphQLErrors.is(error);
  const hasReplied = isAnswer || 'statusCode' in error;
  const name = operation.operationName ?? '';
  const reason = isAnswer ? error.message : 'no answer';
  if (outages.get(name) === reason || (!hasReplied && outages.has(line))) return;
  outages.set(name, reason);
  // It may be this operation alone: others that are answered say nothing of it.
  if (!hasReplied) outages.set(line, reason);
  captureException(
    isAnswer ? error.errors : error,
    isAnswer ? 'GraphQL Error' : 'GraphQL Network Error',
    'error',
    undefined,
    {
      'Request Tracing': { traceId: traceId(operation.getContext()) },
      ...codeLocation(file, 'errorLink'),
    },
  );
});

/** What has waited too long, be it for the token, is given up and no longer sent. */
const limitLink = new ApolloLink((operation, forward) => {
  const { timeLimit = usualLimit } = operation.getContext() as { timeLimit?: number };
  return forward(operation).pipe(timeout(timeLimit));
});

/** A server can refuse a token before its time: then the operation is sent once more with another. */
const renewLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    catchError((error: unknown) => {
      const refused: string | undefined = operation.getContext().headers?.authorization;
      if (!refused || !ServerError.is(error) || error.statusCode !== 401) throw error;
      return from(Auth.replaceToken(refused.replace('Bearer ', ''))).pipe(
        mergeMap((token) => (token ? forward(operation) : throwError(() => error))),
      );
    }),
  ),
);

/** Whether the answers in the cache are partly those that a visitor gets. */
export const visitor = { hasAsked: false };

async function getToken() {
  try {
    return await Auth.getToken();
  } catch (error) {
    capturePromiseException(
      error,
      'GraphQL auth link - Failed to get valid token',
      'error',
      createTags(undefined, 'startup'),
      codeLocation(file, 'authLink'),
    );
    throw error;
  }
}

/** By these the house tells of the client who asks; to a visitor it answers that there is nobody. */
const ownFields = ['me', 'user'];

const asksAboutClient = ({ definitions }: DocumentNode) =>
  definitions.some(
    (definition) =>
      definition.kind === Kind.OPERATION_DEFINITION &&
      definition.selectionSet.selections.some(
        (field) => field.kind === Kind.FIELD && ownFields.includes(field.name.value),
      ),
  );

/** What clients order, or ask about themselves, goes out in their own name, not in a visitor's. */
async function tokenOfClient() {
  const token = (await getToken()) ?? (await Auth.renewQuietly());
  if (!token && Auth.isRefreshPending()) throw new Error('The client who asks has no token');
  return token;
}

/** Nor does it go out in the name of the next client. */
async function tokenForOrder(sameSession?: () => boolean) {
  const token = await tokenOfClient();
  if (sameSession?.() === false) throw new Error('The client who ordered this has left');
  return token;
}

const authLink = new SetContextLink(async (context, { operationType, query }) => {
  const { headers, sameSession, accessToken, isPersonal } = context;
  const findToken = () => {
    if (accessToken) return { accessToken };
    if (operationType === OperationTypeNode.MUTATION) return tokenForOrder(sameSession);
    return isPersonal || asksAboutClient(query) ? tokenOfClient() : getToken();
  };
  const token = await findToken();
  if (!token) visitor.hasAsked = true;
  return {
    headers: {
      ...headers,
      'User-Agent': getAppVersion,
      ...(token?.accessToken && { authorization: `Bearer ${token.accessToken}` }),
    },
  };
});

const breadcrumbLink = new ApolloLink((operation, forward) => {
  const context = operation.getContext();
  addBreadcrumb({
    category: 'graphql',
    type: 'http',
    timestamp: nowInSeconds(),
    data: { operationName: operation.operationName, url: context.uri ?? endpoint(context) },
  });
  return forward(operation);
});

/**
 * iOS sends the first request after a rest over a line that the server may have closed by then, and
 * lets it fail. A question can be asked once more; of an order nobody knows whether it has arrived.
 */
const resendLink = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    catchError((error: Error) => {
      const hasReplied = 'statusCode' in error;
      if (!isIOS || hasReplied || operation.operationType !== OperationTypeNode.QUERY) throw error;
      return forward(operation);
    }),
  ),
);

/** Each try by itself, without what the operation has waited for before. */
const houseTimeLink = new ApolloLink((operation, forward) => {
  const askedAt = Date.now();
  return forward(operation).pipe(
    tap(() => {
      const { response } = operation.getContext() as { response?: Response };
      learnHouseTime(response?.headers.get('date'), askedAt);
    }),
  );
});

/** The addresses are asked for every request, so a switch of environment needs no new client. */
const httpLink = new HttpLink({ uri: (operation) => endpoint(operation.getContext()) });

export const links = ApolloLink.from([
  wordingLink,
  errorLink,
  answeredLink,
  emptyAnswerLink,
  retryPendingLink,
  limitLink,
  renewLink,
  authLink,
  breadcrumbLink,
  resendLink,
  houseTimeLink,
  httpLink,
]);

import { isObject } from '../records';
import { type Breadcrumb, captureException, type ErrorEvent } from './errorService';

type GraphqlFailure = {
  name?: string;
  result: { errors: { message: string }[] };
  response: { status: number };
};

/**
 * A failed operation that was captured as JSON text; nothing when it names no operation. The errors of an
 * answer come as a list, which says enough by itself.
 */
function nameGraphqlFailure(event: ErrorEvent, captured: string): ErrorEvent | undefined {
  try {
    const record = JSON.parse(captured);
    if (Array.isArray(record)) return event;
    const failure: GraphqlFailure | undefined = record._0;
    if (!failure?.name) return undefined;
    const [first] = failure.result.errors;
    const status = failure.response.status;
    return {
      ...event,
      transaction: `[GraphQL Error] ${failure.name}: ${first?.message}. Status Code: ${status}`,
    };
  } catch {
    return event;
  }
}

export function beforeSend(event: ErrorEvent, captured: unknown): ErrorEvent | undefined {
  if (typeof captured === 'string' && captured.includes('GRAPHQL')) {
    return nameGraphqlFailure(event, captured);
  }
  // Some rejections wrap the error that tells what happened.
  if (
    event.message?.startsWith('Non-Error exception captured') &&
    isObject(captured) &&
    captured.error
  ) {
    captureException(captured.error, { extra: { nonErrorException: true } });
    return undefined;
  }
  return event;
}

/** Requests of the GraphQL client are told by its own breadcrumbs. */
export const beforeBreadcrumb = ({ category, data }: Breadcrumb): boolean =>
  !(category === 'xhr' && String(data?.url).includes('graphql'));

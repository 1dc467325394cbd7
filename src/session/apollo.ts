/**
 * The package behind the GraphQL client, and the client as it is set up with it. A browser fetches
 * them behind the splash, so only `graphqlClient.ts` may know this file, by an `import()`.
 */
import { ApolloClient, type DocumentNode } from '@apollo/client';
import { parse } from 'graphql';
import type { Operation } from '@/api/codec';
import { createCache } from './graphqlCache';
import { links } from './graphqlLinks';

export { CombinedGraphQLErrors } from '@apollo/client';
export { useQuery } from '@apollo/client/react';
export { visitor } from './graphqlLinks';
export { retryPending } from './retryPending';

const documents = new Map<string, DocumentNode>();

/** Each text is read once: the client knows its documents by identity. */
export function documentOf({ query }: Pick<Operation<never, unknown>, 'query'>): DocumentNode {
  const known = documents.get(query);
  if (known) return known;
  const document = parse(query, { noLocation: true });
  documents.set(query, document);
  return document;
}

export const createClient = () =>
  new ApolloClient({
    link: links,
    cache: createCache(),
    clientAwareness: { name: 'quorlens-mobile' },
    devtools: { enabled: false },
  });

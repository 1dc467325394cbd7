/**
 * The package behind the GraphQL client, and the client as it is set up with it. A browser fetches
 * them behind the splash, so only `graphqlClient.ts` may know this file, by an `import()`.
 */
import { ApolloClient } from '@apollo/client';
import { createCache } from './graphqlCache';
import { links } from './graphqlLinks';

export { CombinedGraphQLErrors } from '@apollo/client';
export { useQuery } from '@apollo/client/react';
export { visitor } from './graphqlLinks';

export const createClient = () =>
  new ApolloClient({
    link: links,
    cache: createCache(),
    clientAwareness: { name: 'quorlens-mobile' },
    devtools: { enabled: false },
  });

import { InMemoryCache } from '@apollo/client';

/** Not an entity of its own: its fields belong to the object that holds it. */
const part = { keyFields: false, merge: true } as const;

/** Each of these is asked for by several queries with different fields; none may wipe the others. */
const shared = { merge: true } as const;

export const createCache = () =>
  new InMemoryCache({
    typePolicies: {
      Query: {
        fields: {
          me: shared,
          auction: shared,
          lotV2: shared,
          retailItem: shared,
          user: shared,
          lot: shared,
        },
      },
      Profile: part,
      BasicUserStatus: part,
      TransactionalUserStatus: part,
      DowngradedUserStatus: part,
      // The ids of sessions begin anew in every sale.
      Session: { keyFields: false },
    },
  });

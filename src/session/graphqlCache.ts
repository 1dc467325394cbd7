import { InMemoryCache, type DocumentNode } from '@apollo/client';
import { visit } from 'graphql';

/** Not an entity of its own: its fields belong to the object that holds it. */
const part = { keyFields: false, merge: true } as const;

/** Each of these is asked for by several queries with different fields; none may wipe the others. */
const shared = { merge: true } as const;

/** Knows each kind of object that a union of a document lists; of others it would warn. */
class Cache extends InMemoryCache {
  override transformDocument(document: DocumentNode): DocumentNode {
    visit(document, {
      InlineFragment: ({ typeCondition }) =>
        typeCondition && this.policies.addPossibleTypes({ [typeCondition.name.value]: [] }),
    });
    return super.transformDocument(document);
  }
}

export const createCache = () =>
  new Cache({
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

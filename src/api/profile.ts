import { boolean, object, query, text, union, type DataOf } from './codec';

const status = { id: text, partyId: text };

const me = object({
  userId: text,
  tarnelId: text,
  profile: object({
    deduped: boolean,
    email: text,
    firstName: text,
    fullName: text,
    id: text,
    lastName: text,
    preferred: boolean,
    title: text,
    webUserId: text,
  }),
  status: union({
    TransactionalUserStatus: status,
    BasicUserStatus: status,
    DowngradedUserStatus: status,
  }),
});

/** What the older screens ask about the client (client API). */
export const FetchUserProfile = query('FetchUserProfile', {}, { me });
export type FetchedUser = DataOf<typeof me>;

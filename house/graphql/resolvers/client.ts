import { mayBidWith } from '../../saleRooms/enrolment';
import type { Account, Client } from '../../store/types';
import type { Context, Resolvers } from '../endpoint';
import { clientOf } from '../viewer';

const fullName = ({ firstName, lastName }: Client) => `${firstName} ${lastName}`;

/** Tells everything that shows the client that it has changed. */
export const changed = ({ house }: Context, { id: clientId }: Client) =>
  house.store.announce({ kind: 'client', clientId });

/** How the API writes a city: "NEW_YORK". */
const saleLocation = (city: string) => city.replaceAll(' ', '_').toUpperCase();

/** Who the client is and what they may do. */
export const clientResolvers: Resolvers = {
  Query: {
    me: (_: unknown, __: unknown, { viewer }) => viewer,
    feedToken: (_: unknown, __: unknown, { house, viewer }) =>
      viewer && house.identity.feedToken(viewer.id),
    partyByLegacyId: (_: unknown, { legacyId }: { legacyId: number }, context) => {
      const viewer = clientOf(context);
      if (viewer.partyId !== String(legacyId)) throw new Error('This party is not yours');
      const { preferredTier } = viewer;
      return {
        legacyId,
        name: fullName(viewer),
        preferred: preferredTier && 'Preferred',
        preferredTier,
      };
    },
    refinitiv: () => ({}),
    auctionAutochargeConfig: (_: unknown, { auctionId }: { auctionId: string }, { house }) => {
      const auction = house.store.auctions.get(auctionId);
      return auction && { eligibleForAutocharge: auction.autoCharge };
    },
    addAutoChargePaymentMethodRequired: (
      _: unknown,
      asked: { accountId: string; saleLocation: string },
      context,
    ) => {
      const account = clientOf(context).accounts.find(({ id }) => id === asked.accountId);
      if (!account) throw new Error('This account is not yours');
      return {
        required: !account.paymentLocations.includes(asked.saleLocation),
        eligibleForAutocharge: [...context.house.store.auctions.values()].some(
          ({ autoCharge, location }) => autoCharge && saleLocation(location) === asked.saleLocation,
        ),
      };
    },
  },
  Mutation: {
    setAgreementStatus: (
      _: unknown,
      { agreementId, status }: { agreementId: string; status: boolean },
      context,
    ) => {
      const viewer = clientOf(context);
      viewer.agreements[agreementId] = status;
      changed(context, viewer);
      return { agreementId, accepted: status };
    },
    setPushNotificationPreference: (
      _: unknown,
      { notificationEnabled }: { notificationEnabled: boolean },
      context,
    ) => {
      clientOf(context).pushAllowed = notificationEnabled;
      return { notificationEnabled };
    },
    deleteCustomerProfile: (_: unknown, __: unknown, context) => {
      const viewer = clientOf(context);
      viewer.deleted = true;
      // The app can't do it any more: its token ends here.
      for (const device of context.house.store.deviceTokens.values())
        if (device.clientId === viewer.id) device.clientId = undefined;
      context.house.identity.endAll(viewer.id);
      changed(context, viewer);
      return true;
    },
  },
  User: {
    userId: ({ id }: Client) => id,
    profile: (viewer: Client) => ({
      ...viewer,
      fullName: fullName(viewer),
      preferred: viewer.preferredTier !== undefined,
    }),
    contact: ({ identityDocuments }: Client) => ({
      hasIdentificationV2: identityDocuments.some(({ valid }) => valid),
    }),
    identityDocumentSummary: ({ identityDocuments, uploadRequired }: Client) => ({
      numValidDocuments: identityDocuments.filter(({ valid }) => valid).length,
      uploadRequired,
      summaries: identityDocuments.map(({ verification, ...document }) => ({
        ...document,
        verificationStatus: verification,
      })),
    }),
    pushNotificationPreference: ({ pushAllowed }: Client) => ({ notificationEnabled: pushAllowed }),
    status: ({ id, partyId, status, accounts }: Client) => ({
      __typename: `${status.kind}UserStatus`,
      id,
      partyId,
      reason: status.kind === 'Downgraded' ? status.reason : undefined,
      activeAccounts: accounts.filter(mayBidWith).map((account) => account.id),
    }),
  },
  Account: {
    accountId: ({ id }: Account) => id,
    type: () => 'Personal',
    bidStatus: ({ mayBid }: Account) => mayBid,
    accountStatus: ({ status }: Account) => status,
  },
  Refinitiv: {
    // A client without an account has nothing to be identified for.
    qualIdUrl: (_: unknown, { redirectUrl }: { redirectUrl: string }, { viewer, origin }) =>
      viewer?.accounts.length
        ? `${origin}/site/identity-upload?app=true&redirect=${encodeURIComponent(redirectUrl)}`
        : '',
  },
};

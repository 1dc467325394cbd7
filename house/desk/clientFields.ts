import type { Client, ClientStatus, IdentityDocument } from '../store/types';

const statuses: Record<string, ClientStatus> = {
  Basic: { kind: 'Basic' },
  Transactional: { kind: 'Transactional' },
  ...Object.fromEntries(
    (
      ['MissingInformation', 'NotAllowedToBid', 'BidAuthUnavailable', 'CoreUnavailable'] as const
    ).map((reason) => [reason, { kind: 'Downgraded', reason } satisfies ClientStatus]),
  ),
};

const document = (rest: Partial<IdentityDocument>): IdentityDocument[] => [
  { source: 'REFINITIV', verification: 'COMPLETED', valid: false, ...rest },
];

/** The states in which a client's identity check can be. */
const documents: Record<string, IdentityDocument[]> = {
  none: [],
  pending: document({ verification: 'PENDING' }),
  valid: document({ valid: true, daysUntilExpiration: 900 }),
  rejected: document({ verification: 'REJECTED' }),
  expired: document({ daysUntilExpiration: -1 }),
};

const choice =
  <Value>(values: Record<string, Value>, set: (client: Client, value: Value) => void) =>
  (client: Client, name: unknown) => {
    if (typeof name !== 'string' || !Object.hasOwn(values, name)) {
      throw new Error(`Choose one of ${Object.keys(values).join(', ')}`);
    }
    set(client, values[name]!);
  };

const flag =
  (set: (client: Client, value: boolean) => void) => (client: Client, value: unknown) => {
    if (typeof value !== 'boolean') throw new Error('Choose true or false');
    set(client, value);
  };

/** What the desk can change about a client, by name. */
export const clientFields: Record<string, (client: Client, value: unknown) => void> = {
  status: choice(statuses, (client, status) => (client.status = status)),
  document: choice(documents, (client, held) => {
    client.identityDocuments = structuredClone(held);
    client.uploadRequired = !held.some(({ valid }) => valid);
  }),
  tier: choice({ none: undefined, '1': '1', '2': '2', '3': '3' }, (client, tier) => {
    client.preferredTier = tier;
  }),
  deduped: flag((client, value) => (client.deduped = value)),
  factSheets: flag((client, value) => (client.isAssignedToFactSheets = value)),
};

export const choices = {
  status: Object.keys(statuses),
  document: Object.keys(documents),
  tier: ['none', '1', '2', '3'],
};

/** Where a client's fields stand, in the desk's own words. */
export function fieldsOf({ status, identityDocuments, preferredTier, ...client }: Client) {
  const [held] = identityDocuments;
  const matches = ([, [known]]: [string, IdentityDocument[]]) =>
    known?.verification === held?.verification &&
    known?.valid === held?.valid &&
    (known?.daysUntilExpiration ?? 0) < 0 === (held?.daysUntilExpiration ?? 0) < 0;
  return {
    status: status.kind === 'Downgraded' ? status.reason : status.kind,
    document: Object.entries(documents).find(matches)?.[0] ?? 'none',
    tier: preferredTier ?? 'none',
    deduped: client.deduped,
    factSheets: client.isAssignedToFactSheets,
  };
}

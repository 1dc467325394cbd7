import { StringConstants as Texts } from '@/localisation/stringConstants';
import { isObject } from '@/utils';

/** Refusals that mean more than a failure. */
type Refusal = 'withdrawn' | 'closed' | 'notAllowed' | 'wrongAmount';

/** By the house's words, which are English for all clients. The first to fit counts. */
const refusals: [refusal: Refusal, words: RegExp, text: () => string][] = [
  ['withdrawn', /is withdrawn/, Texts.lotIsWithdrawn_string],
  ['closed', /must be in opened state|BidOnLot in state ClosedState/, Texts.lotIsClosed],
  [
    'notAllowed',
    /GraphQL error: User is not allowed to (online |advance )?bid (on lot|in auction)/,
    () => 'User not allowed to bid',
  ],
  // A rival has bid the same amount first; lower ones the house judges like any bid.
  ['wrongAmount', /Bid amount must be higher than (current bid|the high bid)/, Texts.bidIsTooLow],
];

const refusalIn = (message: string) => refusals.find(([, words]) => words.test(message));

export const getRefusal = ({ message }: Error): Refusal | undefined => refusalIn(message)?.[0];

/** A failure may say what could not be loaded, or that it was a bid's. */
type Circumstances = { context?: string; screen?: string };

function networkText({ context, screen }: Circumstances): string {
  if (context) return Texts.errorNetworkAddContext({ context });
  return screen === 'bid' ? Texts.biddingNetworkError() : Texts.errorNetwork();
}

/** What a client is told of a failed bid or registration. A text is one already. */
export function mapError(error: unknown): string {
  if (typeof error === 'string') return error;
  const message = isObject(error) ? String(error.message ?? '') : '';
  const [, , text] = refusalIn(message) ?? [];
  if (text) return text();
  return message.includes(Texts.partialNetworkError())
    ? networkText(error as Circumstances)
    : Texts.errorUnknown();
}

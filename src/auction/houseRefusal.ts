/** By these words, English for all clients, the house turns down a bid. The first to fit counts. */
const refusals = {
  withdrawn: /is withdrawn/,
  closed: /must be in opened state|BidOnLot in state ClosedState/,
  notAllowed: /GraphQL error: User is not allowed to (online |advance )?bid/,
  /** A rival has bid the same amount first; lower ones the house judges like any bid. */
  wrongAmount: /Bid amount must be higher than (current bid|the high bid)/,
  /** The room asks for another amount by now. */
  askChanged: /Bid does not match bid ask/,
} as const;

export type Refusal = keyof typeof refusals;

const all = Object.entries(refusals) as [Refusal, RegExp][];

/**
 * What the house has said no to, with an order to bid or to be registered. After any other error nobody
 * knows whether it has carried the order out: then the sale has to be asked.
 */
export const getRefusal = ({ message }: Pick<Error, 'message'>): Refusal | undefined =>
  all.find(([, words]) => words.test(message))?.[0];

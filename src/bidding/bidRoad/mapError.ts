import { StringConstants as Texts } from '@/localisation/stringConstants';
import { isObject } from '@/utils';

const notAllowed = () => 'User not allowed to bid';

/** Parts of a failure's message, which the house writes in English for all. The first to fit counts. */
const answers: [text: () => string, ...parts: string[]][] = [
  [Texts.lotIsWithdrawn_string, Texts.partialLotIsWithdrawnError_string()],
  [
    Texts.lotIsClosed,
    Texts.partialLotClosedErrorNotOpened(),
    Texts.partialLotClosedErrorIsClosed(),
  ],
  [
    notAllowed,
    'GraphQL error: User is not allowed to advance bid on lot',
    'GraphQL error: User is not allowed to online bid on lot',
    'GraphQL error: User is not allowed to bid on lot',
    'GraphQL error: User is not allowed to bid in auction',
  ],
  [Texts.bidIsTooLow, Texts.partialBidTooLow(), 'Bid amount must be higher than the high bid'],
];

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
  const answer = answers.find(([, ...parts]) => parts.some((part) => message.includes(part)));
  if (answer) return answer[0]();
  return message.includes(Texts.partialNetworkError())
    ? networkText(error as Circumstances)
    : Texts.errorUnknown();
}

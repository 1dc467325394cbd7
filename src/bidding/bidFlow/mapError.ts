import { getRefusal, type Refusal } from '@/auction/houseRefusal';
import { StringConstants as Texts } from '@/localisation/stringConstants';
import { isObject } from '@/utils';

const refusalTexts: Partial<Record<Refusal, () => string>> = {
  withdrawn: Texts.lotIsWithdrawn_string,
  closed: Texts.lotIsClosed,
  notAllowed: () => 'User not allowed to bid',
  wrongAmount: Texts.bidIsTooLow,
};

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
  const refusal = getRefusal({ message });
  if (refusal) return (refusalTexts[refusal] ?? Texts.errorUnknown)();
  return message.includes(Texts.partialNetworkError())
    ? networkText(error as Circumstances)
    : Texts.errorUnknown();
}

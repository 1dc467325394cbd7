import type { Lot } from '@/api/auction';
import { StringConstants as Texts } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import type { AlertBannerOptions } from '@/session/globalStore/reducers/alertBanners';
import { color } from '@/ui/theme';
import { formatAmount } from '@/utils';
import { emitBidAnswered } from './bidAnswered';
import type { BidFeedback } from './placeLotBid';
import { showRefusal } from './refusals';

type NamedLot = Pick<Lot, 'lotId'> & Partial<Pick<Lot, 'lotNr' | 'title'>>;

/** What is said of a bid. */
type Word = { message: string; options?: AlertBannerOptions };

/**
 * Says what has come of a bid. Who has gone on to something else meanwhile, be it the next lot, is told by
 * a message that names the lot, and nothing that they do now is covered or closed.
 */
export function showBidMessage(
  { lotNr, title = Texts.untitled() }: NamedLot,
  { message, options }: Word,
  isInView: boolean,
  showThere: () => void,
): void {
  if (isInView) return showThere();
  const text = Texts.wordOnLot({ lotNr: lotNr ?? '', title, message });
  showAlertBanner(text, { ...options, isUrgent: true });
}

type PlacedBid = { lot: NamedLot; amount: number; currency: string };

function wordOf(
  feedback: Exclude<BidFeedback, { kind: 'sessionOver' }>,
  { amount, currency }: PlacedBid,
): Word {
  if ('message' in feedback) return feedback;
  if (feedback.kind === 'notAllowed') return { message: Texts.notAllowedToBidMessage() };
  const { bidRequestSent_string } = textsOf('BidSuccessModal');
  const word = feedback.kind === 'placed' ? Texts.bidPlaced() : bidRequestSent_string();
  const bid = Texts.currencyAmount({ bid: formatAmount(amount), currency });
  return { message: `${word} (${bid})`, options: { backgroundColor: color.green60P } };
}

/** The same by what a client is shown of a bid; `showThere` shows what a message doesn't tell. */
export function showBidFeedback(
  bid: PlacedBid,
  feedback: BidFeedback,
  isInView: boolean,
  showThere: () => void,
): void {
  // The lots of a client who has left are nobody else's business.
  if (feedback.kind === 'sessionOver') return showRefusal(feedback.message);
  showBidMessage(bid.lot, wordOf(feedback, bid), isInView, () => {
    if ('message' in feedback) showRefusal(feedback.message);
    showThere();
  });
  emitBidAnswered(bid.lot.lotId, bid.amount, feedback);
}

import type { Lot } from '@/api/auction';
import { StringConstants as Texts } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import type { AlertBannerOptions } from '@/session/globalStore/reducers/alertBanners';
import { color } from '@/ui/theme';
import { formatAmount } from '@/utils';
import { noteJudgement } from './bidJudged';
import type { BidNotice } from './placeLotBid';
import { tellRefusal } from './refusals';

type NamedLot = Pick<Lot, 'lotId'> & Partial<Pick<Lot, 'lotNr' | 'title'>>;

/** What is said of a bid. */
type Word = { message: string; options?: AlertBannerOptions };

/**
 * Says what has come of a bid. Who has gone on to something else meanwhile, be it the next lot, is told by
 * a message that names the lot, and nothing that they do now is covered or closed.
 */
export function tellOfBid(
  { lotNr, title = Texts.untitled() }: NamedLot,
  { message, options }: Word,
  isThere: boolean,
  tellThere: () => void,
): void {
  if (isThere) return tellThere();
  const text = Texts.wordOnLot({ lotNr: lotNr ?? '', title, message });
  showAlertBanner(text, { ...options, isInsisted: true });
}

type PlacedBid = { lot: NamedLot; amount: number; currency: string };

function wordOf(notice: BidNotice, { amount, currency }: PlacedBid): Word {
  if ('message' in notice) return notice;
  if (notice.kind === 'notAllowed') return { message: Texts.notAllowedToBidMessage() };
  const { bidRequestSent_string } = textsOf('BidSuccessModal');
  const word = notice.kind === 'placed' ? Texts.bidPlaced() : bidRequestSent_string();
  const bid = Texts.currencyAmount({ bid: formatAmount(amount), currency });
  return { message: `${word} (${bid})`, options: { backgroundColor: color.green60P } };
}

/** The same by what a client is shown of a bid; `showThere` shows what a message doesn't tell. */
export function tellNotice(
  bid: PlacedBid,
  notice: BidNotice,
  isThere: boolean,
  showThere: () => void,
): void {
  // The lots of a client who has left are nobody else's business.
  if (notice.kind === 'sessionOver') return tellRefusal(notice.message);
  tellOfBid(bid.lot, wordOf(notice, bid), isThere, () => {
    if ('message' in notice) tellRefusal(notice.message);
    showThere();
  });
  noteJudgement(bid.lot.lotId, notice);
}

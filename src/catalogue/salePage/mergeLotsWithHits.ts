import type { Lot } from '@/api/auction';
import type { AppLanguage } from '@/localisation/translations';
import type { LotHit } from './useLotSearch';

/** A lot as its sale knows it, under the texts that the search has in the client's language. */
export type ListedLot = Lot & { isHidden: boolean };

type Merged = { lot: Lot; language: AppLanguage; listed: ListedLot };

/** A lot that hasn't changed stays the same object: its row needs no new drawing. */
const merged = new WeakMap<LotHit, Merged>();

function mergeLot(lot: Lot, hit: LotHit, language: AppLanguage): ListedLot {
  const known = merged.get(hit);
  if (known?.lot === lot && known.language === language) return known.listed;
  const code = language === 'zh-Cn' ? 'zh-Hans' : language;
  const listed = {
    ...lot,
    isHidden: hit.isHidden ?? false,
    title: hit.titleLocalized?.[code] ?? lot.title,
    subtitle: hit.subtitleLocalized?.[code] ?? lot.subtitle,
  };
  merged.set(hit, { lot, language, listed });
  return listed;
}

/**
 * The lots that the search has found, in its order, as they stand in the sale. Withdrawn ones are
 * shown only to those who have bid on them.
 */
export function mergeLotsWithHits(
  hits: readonly LotHit[],
  lots: readonly Lot[],
  language: AppLanguage,
): ListedLot[] {
  const lotsById = new Map(lots.map((lot) => [lot.lotId, lot]));
  return hits.flatMap((hit) => {
    const lot = lotsById.get(hit.objectID);
    return !lot || (lot.withdrawn && !lot.bidPlaced) ? [] : mergeLot(lot, hit, language);
  });
}

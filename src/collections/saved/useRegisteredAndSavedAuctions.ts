import type { SavedAuction } from '@/api/savedAuctions';
import type { DatedAuction } from '@/catalogue/auctionCards/auctionDates';
import { getDifferenceInHours, now } from '@/core/dates';
import type { Page } from '@/core/pagedList';
import { success, type Result } from '@/core/result';
import { AuctionState } from '@/core/vocabulary/apiEnums';
import { usePersonalPages } from '@/session/personalPages';
import { readSavedAuctions } from './readSaved';

/** Reads on until all that are still to come are there: those chosen last may be over by now. */
export async function readToLastUpcoming(): Promise<Result<Page<SavedAuction>>> {
  const items: SavedAuction[] = [];
  let cursor: string | undefined;
  for (;;) {
    const page = await readSavedAuctions('all', cursor);
    if (!page.ok) return page;
    const { next, isCutOff, facts } = page.value;
    items.push(...page.value.items);
    const upcoming = items.filter(({ state }) => state !== AuctionState.Closed).length;
    const hasAll = upcoming >= (facts?.upcoming ?? Infinity);
    if (hasAll || !next || next === cursor) {
      return success({ items, isCutOff: isCutOff && !hasAll });
    }
    cursor = next;
  }
}

/** The sales that the client saved or registered for, the latest choice first. */
export const useRegisteredAndSavedAuctions = () =>
  usePersonalPages(readToLastUpcoming, ({ auctionId }) => auctionId);

/** Closed for two days or more: it no longer matters to the client at a glance. */
export const shouldFilterAuction = ({ state, dates }: DatedAuction): boolean =>
  state === AuctionState.Closed &&
  Boolean(dates?.closed) &&
  Math.abs(getDifferenceInHours(dates?.closed, now())) >= 48;

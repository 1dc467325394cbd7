import type { SavedAuction } from '@/api/savedAuctions';
import type { DatedAuction } from '@/catalogue/auctionCards/auctionDates';
import { getDifferenceInHours, now } from '@/core/dates';
import { AuctionState } from '@/core/vocabulary/apiEnums';
import { usePersonalPages } from '@/session/personalPages';
import { readSavedAuctions } from './readSaved';

/** The sales that the client saved or registered for, page by page. */
export const useRegisteredAndSavedAuctions = () =>
  usePersonalPages<SavedAuction, unknown>(
    (after) => readSavedAuctions('all', after),
    ({ auctionId }) => auctionId,
  );

/** Closed for two days or more: it no longer matters to the client at a glance. */
export const shouldFilterAuction = ({ state, dates }: DatedAuction): boolean =>
  state === AuctionState.Closed &&
  Boolean(dates?.closed) &&
  Math.abs(getDifferenceInHours(dates?.closed, now())) >= 48;

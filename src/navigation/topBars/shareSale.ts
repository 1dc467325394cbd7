import { useEffect, useRef } from 'react';
import type { Operation } from '@/api/codec';
import { AuctionShareLink, LotShareLink } from '@/api/shareLinks';
import { shortLimit } from '@/core/timeLimit';
import { generateTimedAuctionUrl, generateTimedLotUrl, mapError } from '@/core/utilities';
import { shareLink } from '@/platform/share';
import { runOperation, useOperation } from '@/session/graphqlClient';
import { showAlertBanner } from '../alertBanners/showAlertBanner';
import { getFrontId } from '../engine/engine';

/** Presses ask again: an answer that was lost must not hold them up for long. */
const context = { timeLimit: shortLimit };

/**
 * Asks for the address as soon as it can be shared: a press finds it in the cache, also without a
 * connection, and only asks itself where that has failed.
 */
function useShare<Variables, Data>(
  id: string,
  operation: Operation<Variables, Data>,
  variables: Variables,
  addressIn: (data: Data) => string,
): () => Promise<void> {
  useOperation(operation, variables, { context, skip: !id });
  /** What a press waits for. Further ones want no second sheet, and none opens over the next lot. */
  const awaited = useRef<Promise<unknown>>(undefined);
  useEffect(
    () => () => {
      awaited.current = undefined;
    },
    [id],
  );
  /** The share sheet opens once the address is known, unless the client has gone on meanwhile. */
  return async () => {
    if (awaited.current) return;
    const place = getFrontId();
    const answer = runOperation(operation, variables, { context });
    awaited.current = answer;
    const known = await answer;
    if (awaited.current !== answer) return;
    awaited.current = undefined;
    if (getFrontId() !== place) return;
    if (!known.ok) return showAlertBanner(mapError(known.error));
    const url = addressIn(known.value);
    // The system says itself why it cannot share.
    await shareLink({ message: url, url }).catch(() => undefined);
  };
}

export const useShareAuction = (auctionId = '') =>
  useShare(auctionId, AuctionShareLink, { auctionId }, ({ auction }) =>
    generateTimedAuctionUrl(auction.url),
  );

export const useShareLot = (lotId = '') =>
  useShare(lotId, LotShareLink, { lotId }, ({ lot }) => generateTimedLotUrl(lot.url));

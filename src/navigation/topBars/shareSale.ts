import type { Operation } from '@/api/codec';
import { AuctionShareLink, LotShareLink } from '@/api/shareLinks';
import { generateTimedAuctionUrl, generateTimedLotUrl, mapError } from '@/core/utilities';
import { shareLink } from '@/platform/share';
import { runOperation, useOperation } from '@/session/graphqlClient';
import { showAlertBanner } from '../alertBanners/showAlertBanner';
import { getFrontId } from '../engine/engine';

/**
 * Asks for the address as soon as it can be shared: a press finds it in the cache, also without a
 * connection, and only asks itself where that has failed.
 */
function useShare<Variables, Data>(
  operation: Operation<Variables, Data>,
  variables: Variables,
  skip: boolean,
  addressIn: (data: Data) => string,
) {
  useOperation(operation, variables, { skip });
  /** The share sheet opens once the address is known, unless the client has gone on meanwhile. */
  const share = async (): Promise<void> => {
    const place = getFrontId();
    const known = await runOperation(operation, variables);
    if (getFrontId() !== place) return;
    if (!known.ok) return showAlertBanner(mapError(known.error));
    const url = addressIn(known.value);
    // The system says itself why it cannot share.
    await shareLink({ message: url, url }).catch(() => undefined);
  };
  return { share };
}

export const useShareAuction = ({ auctionId = '' }: { auctionId?: string }) =>
  useShare(AuctionShareLink, { auctionId }, !auctionId, ({ auction }) =>
    generateTimedAuctionUrl(auction.url),
  );

export const useShareLot = ({ lotId = '' }: { lotId?: string }) =>
  useShare(LotShareLink, { lotId }, !lotId, ({ lot }) => generateTimedLotUrl(lot.url));

import { AuctionShareLink, LotShareLink } from '@/api/shareLinks';
import { generateTimedAuctionUrl, generateTimedLotUrl, mapError } from '@/core/utilities';
import type { Result } from '@/core/result';
import { shareLink } from '@/platform/share';
import { runOperation } from '@/session/graphqlClient';
import { showAlertBanner } from '../alertBanners/showAlertBanner';
import { getFrontId } from '../engine/engine';

/** The share sheet opens once the address is known, unless the client has gone on meanwhile. */
async function share<Data>(
  answer: Promise<Result<Data>>,
  addressIn: (data: Data) => string,
): Promise<void> {
  const place = getFrontId();
  const known = await answer;
  if (getFrontId() !== place) return;
  if (!known.ok) return showAlertBanner(mapError(known.error));
  const url = addressIn(known.value);
  // The system says itself why it cannot share.
  await shareLink({ message: url, url }).catch(() => undefined);
}

export const shareAuction = (auctionId: string): Promise<void> =>
  share(runOperation(AuctionShareLink, { auctionId }), ({ auction }) =>
    generateTimedAuctionUrl(auction.url),
  );

export const shareLot = (lotId: string): Promise<void> =>
  share(runOperation(LotShareLink, { lotId }), ({ lot }) => generateTimedLotUrl(lot.url));

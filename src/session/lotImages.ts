import { LotImageQuery } from '@/api/lotMedia';
import { success } from '@/core/result';
import { runOperation } from './graphqlClient';

/** A lot with its pictures, from the cache when they are there. */
export async function fetchLotImages(auctionId: string, lotId: string) {
  const result = await runOperation(LotImageQuery, { auctionId, lotId });
  return result.ok ? success(result.value.lot) : result;
}

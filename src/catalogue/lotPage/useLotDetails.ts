import { useEffect, useEffectEvent } from 'react';
import type { Auction } from '@/api/auction';
import { AuctionAutoChargeConfigQuery } from '@/api/enrolment';
import { LotItemsQuery, LotObjectsQuery } from '@/api/lotPage';
import type { LotDetails } from '@/bidding/lotPanel/lotPageLot';
import { captureException, codeLocation, createTags, Section } from '@/core/errors/errorReporting';
import { getContentTranslationLanguage } from '@/localisation/language';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { useIsStillInView, useOnResume } from '@/navigation/useVisit';
import { clientApiContext, runOperation, trimCache, useOperation } from '@/session/graphqlClient';
import { useFailure } from '@/session/useFailure';
import { getDimensionObject, mapError } from '@/utils';

const isHidden = (error: Error) => error.message.includes('Lot hidden');

/** What a lot's page asks for besides its sale. What is missing has been reported. */
export function useLotDetails(
  { auctionId, auctionType }: Auction,
  lotId: string,
  nextLotId: string | undefined,
) {
  const variables = { auctionId, lotId, translationLanguage: getContentTranslationLanguage() };
  // One fact that the house can't look up takes nothing away from the others.
  const items = useOperation(LotItemsQuery, variables, { errorPolicy: 'all' });
  const objects = useOperation(LotObjectsQuery, variables, { errorPolicy: 'all' });
  const autoCharge = useOperation(
    AuctionAutoChargeConfigQuery,
    { auctionId },
    { context: clientApiContext },
  );

  useEffect(() => trimCache, []);

  // Whoever turns to the next lot finds it there.
  const isReady = items.state === 'ready';
  const askFor = useEffectEvent((next: string) =>
    runOperation(LotItemsQuery, { ...variables, lotId: next }),
  );
  useEffect(() => {
    if (isReady && nextLotId !== undefined) void askFor(nextLotId);
  }, [isReady, nextLotId]);

  useOnResume(() => {
    for (const answer of [items, objects, autoCharge]) {
      if (answer.isIncomplete) void answer.reload();
    }
  });

  const report = (error: Error, what: string, method: string) =>
    captureException(
      error,
      `Failed to fetch ${what}`,
      'info',
      { ...createTags(auctionType === 'Timed' ? 'timed' : 'live'), section: Section.Auction },
      codeLocation(`${auctionType}LotDetail`, method),
    );
  const lotDetail = `${auctionType.toLowerCase()} lot detail with auctionId: ${auctionId} and lotId: ${lotId}`;
  const isStillInView = useIsStillInView();
  /** For who has gone on, the page asks again on their return: what has failed until then is over. */
  const show = (error: Error) => {
    if (!isHidden(error) && isStillInView()) showAlertBanner(mapError(error));
  };
  useFailure(items, (error) => {
    show(error);
    report(error, lotDetail, 'fetchAndSetTimedLotDetailData');
  });
  useFailure(objects, (error) => {
    // One banner tells of a lost connection.
    if (items.state !== 'failed') show(error);
    report(error, lotDetail, 'fetchAndSetObjectsData');
  });
  useFailure(autoCharge, (error) =>
    report(error, `autocharge data with auctionId: ${auctionId}`, 'fetchAutochargeData'),
  );

  const details: LotDetails | undefined =
    items.state === 'ready'
      ? {
          items: items.data.lotItems,
          objectDimensions:
            objects.state === 'ready'
              ? getDimensionObject(objects.data.lotObjects.objects)
              : undefined,
        }
      : undefined;
  return {
    // A lot may be about to close: its page doesn't wait for what it can do without.
    isLoaded: items.state !== 'loading',
    isHidden: items.state === 'failed' && isHidden(items.error),
    details,
    takesAutoCharge:
      autoCharge.state === 'ready' &&
      (autoCharge.data.auctionAutochargeConfig?.eligibleForAutocharge ?? false),
    reload: async () => {
      const answers = [items.reload(), objects.reload(), autoCharge.reload()];
      return (await Promise.all(answers)).every(Boolean);
    },
  };
}

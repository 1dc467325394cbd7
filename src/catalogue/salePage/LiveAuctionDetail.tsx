import { AuctionRoomScreenSource } from '@/analytics/enums';
import type { Auction } from '@/api/auction';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { captureException, codeLocation, createTags } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import {
  auctionRoomSource,
  isParcelAuction,
  navigateToParcelAuctionRoom,
  type AuctionPageArguments,
} from '@/navigation/auctionNavigation';
import { navigateToScreen } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { Attributes } from '@/search/facets';
import { PanelButton } from '@/ui/buttons/PanelButton';
import { SalePage } from './SalePage';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    LiveAuctionDetail: AuctionPageArguments;
  }
}

/** Prices are made in the room: whether a reserve is met is no question before. */
const hideFilters = [Attributes.RESERVE_MET];

/** The page of a sale that is held in the auction room. */
export function LiveAuctionDetail({
  auction,
  componentId,
  source,
}: ScreenProps<'LiveAuctionDetail'>) {
  const { auctionId } = auction;
  const known = LiveAuctionStore.useSale(auctionId, (state) => state.auction);
  const sale = LiveAuctionStore.useOpenSale(auctionId, componentId, {
    onFailed: (error) => report(error, auctionId, known !== undefined),
  });
  const isRunning = known?.state === 'Live' && known.sessionStatus === 'InSession';
  return (
    <SalePage {...{ auctionId, componentId, source, sale, hideFilters }} auction={known}>
      {isRunning && (
        <PanelButton
          title={StringConstants.joinAuction_string()}
          onPress={() => onPressEnterAuctionRoom(known, componentId)}
        />
      )}
    </SalePage>
  );
}

function onPressEnterAuctionRoom({ auctionId, url, location }: Auction, componentId: string): void {
  auctionRoomSource.set(AuctionRoomScreenSource.ADP);
  void (isParcelAuction(auctionId)
    ? navigateToParcelAuctionRoom(url)
    : navigateToScreen('AuctionRoomScreen', componentId, {
        auctionId,
        auctionLocation: location,
      }));
}

/** A first load that fails leaves the client without a page, a later one only without news. */
const failures = {
  first: {
    message: 'Error when trying to fetch live auction',
    level: 'error',
    location: codeLocation('LiveAuctionDetail-Calvoro', 'mount, LiveAuctionStore.fetchAuction'),
  },
  later: {
    message: 'Error when trying to refetch auction',
    level: 'info',
    location: codeLocation('LiveAuctionDetailJs', 'refetch'),
  },
} as const;

function report(error: Error, auctionId: string, isKnown: boolean): void {
  const { message, level, location } = failures[isKnown ? 'later' : 'first'];
  captureException(error, message, level, createTags('live'), {
    State: { auctionId },
    ...location,
  });
}

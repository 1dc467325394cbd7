import type { NextSession } from './closing/nextSession';

type Notice = { onClose: (componentId: string) => void };

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    AuctionRoomScreen: {
      auctionId: string;
      /** The lot to show first, instead of the one that is being sold. */
      lotId?: string;
      auctionLocation?: string;
      /** How the client came here; only the screen's event tells it. */
      source?: string;
    };
    AuctionRoomBrowseLotsModal: Notice & { auctionId: string; onPress: (lotId: string) => void };
    AuctionRoomClosing: Notice;
    AuctionRoomSessionClosing: Notice & {
      auctionTitle: string;
      currentSessionTitle: string;
      nextSession: NextSession;
    };
    RestrictedAuctionNotApprovedModal: {
      auctionLocation: string;
      restrictionReason: string;
      auctionTitle: string;
      auctionSaleNumber: string;
      /** The account with which the client wants to bid, by its label. */
      accountInfo: string;
      onClose: () => void;
    };
  }
}

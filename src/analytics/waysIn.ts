import { observable } from '@/core/stores/observable';
import type { AuctionsScreenSource } from './enums';

/** How the client entered the live auction room, for the event that tells of it. */
export const auctionRoomSource = observable<string | undefined>(undefined);

/** What code opened the Auctions tab with last, until the tab's next screen event has taken it. */
export const pendingAuctionsArguments = observable<{ source: AuctionsScreenSource } | undefined>(
  undefined,
);

import { observable } from '@/core/observable';

/** How the client entered the live auction room, for the event that tells of it. */
export const auctionRoomSource = observable<string | undefined>(undefined);

/** What code opened the Auctions tab with last, until the tab's next screen event has taken it. */
export const pendingAuctionsArguments = observable<{ source: string } | undefined>(undefined);

import { renderHook } from '@testing-library/react-native';
import type { Lot } from '@/api/auction';
import type { LotV2LatestBid } from '@/api/lotBid';
import {
  getAuctionRoomBrowseLotsLabel,
  getBidStatusTextAndColorJs,
  isCurrentBidWithYou,
  isUserWinning,
} from '@/auction/bidding';
import type { Room } from '@/auction/liveEventEffects';
import { learnFromSale, useOwnBid, type OwnBid } from '@/auction/ownBids';
import { bannerOf, getBidBannerLabelAndColor, hasBidBanner } from '@/bidding/lotPanel/BidBanner';
import { standingOn } from '@/bidding/lotPanel/lotBidding';
import { canBidQuickly } from '@/bidding/lotPanel/quickBid/bidOffer';
import { getBidLabelText, shownBidState } from '@/collections/myBids/bidLabels';
import { getButtonSideMessageAndAmount } from '@/room/bidBar/liveBid';
import { getFeedItem } from '@/room/feed/feedItem';
import { chooseBar } from '@/room/roomFacts';
import { signedOut } from '@/session/events';
import { createHouse } from '../house/house';
import { askOf } from '../house/saleRooms/bidTable';
import { placeAdvanceBid, placeOnlineBid } from '../house/saleRooms/bidding';
import { commands, type Order } from '../house/saleRooms/commands';
import { followSale } from '../house/saleRooms/followers';
import { ownBid } from '../house/saleRooms/ownBids';
import { closeLot } from '../house/saleRooms/rostrum';
import type { Auction as SaleRecord } from '../house/store/types';

const cast = { leading: 'arden', outbid: 'nodocument', absentee: 'collector', registered: 'gold' };
type Role = keyof typeof cast;
const viewers = [...Object.values(cast), undefined];

const saleIds = { Live: 'g10403', Timed: 'm10416' };

/** A sale of one lot, and how each client sees it by its events. */
function attend(type: keyof typeof saleIds, bidAcceptance: SaleRecord['bidAcceptance']) {
  const house = createHouse();
  const { store } = house;
  const auction = store.auctions.get(saleIds[type])!;
  auction.lots.splice(1);
  const lot = Object.assign(auction.lots[0]!, {
    startingBid: 1000,
    reserve: 1600,
    estimate: { low: 2000, high: 3000, uponRequest: false },
  });
  lot.closingTime &&= store.now() + 3_600_000;
  Object.assign(auction, { bidAcceptance, bidTable: [{ from: 0, increment: 100 }] });
  for (const session of auction.sessions) session.advanceBids = { kind: 'Enabled' };
  Object.values(cast).forEach((clientId, index) =>
    auction.registrations.set(clientId, {
      clientId,
      paddle: 5000 + index,
      status: 'Approved',
      source: 'Online',
      registeredAt: store.now(),
    }),
  );

  const { look, getRooms } = followSale(house, auction, viewers);
  const order = { auctionId: auction.id, lotId: lot.id };
  return {
    getRooms,
    look,
    /** What My Bids, home and the polls are told. */
    wordFor: (viewer: string) => ownBid(auction, lot, viewer)?.state,
    leave: (role: Role, amount: number) =>
      placeAdvanceBid(store, store.clients.get(cast[role]), { ...order, amount }),
    bid: (role: Role, amount = askOf(auction, lot)!) =>
      placeOnlineBid(store, store.clients.get(cast[role]), { ...order, amount }),
    takeFromBlock: () => closeLot(store, auction, lot),
    command: (name: string, facts?: Order) =>
      commands[name]!({ store, auction, order: { lotId: lot.id, ...facts } }),
  };
}

type Standing = 'with you' | 'outbid' | 'won' | 'lost' | 'withdrawn' | '';

const meanings: [RegExp, Standing][] = [
  // Whose bid it was, the feed doesn't say.
  [/bid has been withdrawn/i, ''],
  [/withdrawn/i, 'withdrawn'],
  [/outbid|ahead of you|place bid/i, 'outbid'],
  [/won/i, 'won'],
  [/lost/i, 'lost'],
  [/with you|absentee ?bid|have the bid|maximum bid|reserve not met/i, 'with you'],
];
const meaningOf = (text = ''): Standing => meanings.find(([words]) => words.test(text))?.[1] ?? '';

/** What each place of the app says to a client of their bid on a lot. */
function placesOf({ auction, feed }: Room, houseWord: string | undefined) {
  const [lot] = auction.lots as [Lot];
  const { auctionType, currency = '', paddleId } = auction;
  const { withdrawn } = lot;
  const standing = standingOn(lot, {}, auction, true);
  // Pages of timed lots ask the house for the client's bid.
  const isPolled = auctionType === 'Timed' && houseWord !== undefined;
  const lotV2LatestBid = isPolled ? ({ bidState: houseWord } as LotV2LatestBid) : undefined;
  const banner = bannerOf(auction, lot, true, { lotV2LatestBid });
  const isWinning = isUserWinning(banner.bidState, lot.reserveMet, auctionType);
  const isWithYou = isCurrentBidWithYou(lot.effectOnUser, auction.bidAcceptanceConfig, false);
  const bar = chooseBar(auction, lot, true);
  const [offer] = getButtonSideMessageAndAmount(lot, lot.currentBid, isWithYou);

  void signedOut.emit();
  learnFromSale({ ...auction, lots: [{ ...lot }] }, 1);
  const { result, unmount } = renderHook(() => useOwnBid(lot.lotId));
  const learnt = result.current;
  unmount();
  const told = { bidState: houseWord, withdrawnState: { state: withdrawn ? 'Withdrawn' : '' } };
  const label = (bid: OwnBid = {}) => bid.bidState && getBidLabelText(shownBidState(bid));
  const unlessWithdrawn = (text: string) => (withdrawn ? 'withdrawn' : text);
  return {
    page: unlessWithdrawn(hasBidBanner(banner) ? getBidBannerLabelAndColor(banner)[0] : ''),
    list: unlessWithdrawn(getBidStatusTextAndColorJs(standing, auction, lot)[0]),
    quickBid: canBidQuickly({ sale: auction, lot, isWinning }) ? 'outbid' : '',
    room: bar === 'liveBid' ? (lot.bidPlaced ? offer : '') : bar,
    "the room's list": getAuctionRoomBrowseLotsLabel(auction.state, lot).kind,
    feed: feed[0] && getFeedItem(feed[0], undefined, lot.lotNr, paddleId, currency)?.message,
    'My Bids, home and polls': label(told),
    'the same, by the sale': label(learnt),
  };
}

type Sale = ReturnType<typeof attend>;
type Step = [
  what: string,
  act: (sale: Sale) => unknown,
  leading: Standing,
  outbid: Standing,
  absentee: Standing,
];

const open = (sale: Sale) => {
  sale.command('startAuction');
  sale.command('openSession');
  sale.command('openLot');
};

function answerAll(sale: Sale) {
  while (sale.command('answer'));
}

const order = (name: string) => (sale: Sale) => sale.command(name);
const fromAll = ['withdrawn', 'withdrawn', 'withdrawn'] as const;

/** The seller bids for himself up to the reserve, against what a client has left ahead of the lot. */
const againstConsignor: Step[] = [
  ['a low bid is left', (sale) => sale.leave('outbid', 1100), '', 'with you', ''],
  ['a higher one is left', (sale) => sale.leave('leading', 1500), 'with you', 'outbid', ''],
  ['the lot opens', open, 'with you', 'outbid', ''],
  ['the consignor bids', order('answer'), 'with you', 'outbid', ''],
  ['all have answered', (sale) => answerAll(sale), 'outbid', 'outbid', ''],
  ['a client bids the reserve', (sale) => sale.bid('leading'), 'with you', 'outbid', ''],
  ['the lot is withdrawn', order('withdraw'), ...fromAll],
  ['it goes from the block', (sale) => sale.takeFromBlock(), ...fromAll],
  ['it is reinstated', order('reinstate'), 'with you', 'outbid', ''],
  ['it opens again', order('openLot'), 'with you', 'outbid', ''],
  ['it is sold', order('close'), 'won', 'lost', ''],
  ['it is reopened', order('reopen'), 'with you', 'outbid', ''],
  ['the sale ends without it', order('closeAuction'), 'lost', 'lost', ''],
];

/** How each client stands after each step, by their roles. */
const lives: [...kind: Parameters<typeof attend>, steps: Step[]][] = [
  [
    'Live',
    'AbsenteeBids',
    [
      ['a low bid is left', (sale) => sale.leave('outbid', 1200), '', 'with you', ''],
      ['a high bid is left', (sale) => sale.leave('absentee', 1800), '', 'with you', 'with you'],
      ['the lot opens', open, '', 'with you', 'with you'],
      ['the book is called', order('answer'), '', 'outbid', 'with you'],
      ['a client bids', (sale) => sale.bid('leading'), 'with you', 'outbid', 'with you'],
      ['the book answers', order('answer'), 'outbid', 'outbid', 'with you'],
      ['the lot is withdrawn', order('withdraw'), ...fromAll],
      ['it goes from the block', (sale) => sale.takeFromBlock(), ...fromAll],
      ['it is reinstated', order('reinstate'), 'outbid', 'outbid', 'with you'],
      ['it opens again', order('openLot'), 'outbid', 'outbid', 'with you'],
      ['the hammer is raised', order('confirm'), 'outbid', 'outbid', 'with you'],
      ['it is sold', order('close'), 'lost', 'lost', 'won'],
      ['it is reopened', order('reopen'), 'outbid', 'outbid', 'with you'],
      ['it opens once more', order('openLot'), 'outbid', 'outbid', 'with you'],
      ['a client bids more', (sale) => sale.bid('leading'), 'with you', 'outbid', 'outbid'],
      ['it is sold again', order('close'), 'won', 'lost', 'lost'],
      ['it is reopened again', order('reopen'), 'with you', 'outbid', 'outbid'],
      ['the sale ends without it', order('closeAuction'), 'lost', 'lost', 'lost'],
    ],
  ],
  [
    'Live',
    'AbsenteeBids',
    [
      ['a low bid is left', (sale) => sale.leave('outbid', 1400), '', 'with you', ''],
      [
        'one below the reserve is left',
        (sale) => sale.leave('absentee', 1500),
        '',
        'with you',
        'with you',
      ],
      ['the lot opens', open, '', 'with you', 'with you'],
      ['the book is called', order('answer'), '', 'outbid', 'with you'],
      ['the consignor bids as much', order('answer'), '', 'outbid', 'outbid'],
    ],
  ],
  [
    'Live',
    'AbsenteeBids',
    [
      ['a bid is left', (sale) => sale.leave('absentee', 1200), '', '', 'with you'],
      [
        'a higher price is set',
        (sale) => sale.command('setCurrentBid', { amount: 1300 }),
        '',
        '',
        'with you',
      ],
      ['the lot opens', open, '', '', 'outbid'],
    ],
  ],
  [
    'Live',
    'AbsenteeBids',
    [
      ['a bid is left', (sale) => sale.leave('absentee', 1200), '', '', 'with you'],
      ['the sale ends before the lot comes up', order('closeAuction'), '', '', 'lost'],
    ],
  ],
  ['Live', 'AutomaticAdvanceReactiveBids', againstConsignor],
  ['Live', 'ManualAdvanceReactiveBids', againstConsignor],
  [
    'Live',
    'ManualAdvanceReactiveBids',
    [
      ['a bid is left', (sale) => sale.leave('leading', 1500), 'with you', '', ''],
      ['the lot opens', open, 'with you', '', ''],
      // Nobody has called the higher one yet.
      ['a lower bid holds the lot', (sale) => sale.bid('outbid'), 'with you', 'with you', ''],
      ['the auctioneer answers it', order('answer'), 'with you', 'outbid', ''],
    ],
  ],
  [
    'Live',
    'AbsenteeBids',
    [
      ['the lot opens', open, '', '', ''],
      ['a client bids', (sale) => sale.bid('leading'), 'with you', '', ''],
      ['another bids more', (sale) => sale.bid('outbid'), 'outbid', 'with you', ''],
      [
        'the price is lowered',
        (sale) => sale.command('setCurrentBid', { amount: 500 }),
        'outbid',
        'with you',
        '',
      ],
      ['the client bids again', (sale) => sale.bid('leading'), 'outbid', 'with you', ''],
      ['the answer is taken back', order('undo'), 'with you', 'with you', ''],
    ],
  ],
  [
    'Timed',
    'AutomaticAdvanceReactiveBids',
    [
      ['a client bids', (sale) => sale.bid('outbid', 1700), '', 'with you', ''],
      ['another bids more', (sale) => sale.bid('leading', 1900), 'with you', 'outbid', ''],
      ['the lot is withdrawn', order('withdraw'), 'withdrawn', 'withdrawn', 'withdrawn'],
      ['it is reinstated', order('reinstate'), 'with you', 'outbid', ''],
      ['it is sold', order('close'), 'won', 'lost', ''],
      ['it is reopened', order('reopen'), 'with you', 'outbid', ''],
      ['the sale ends', order('closeAuction'), 'won', 'lost', ''],
    ],
  ],
];

test.each(lives)('%s, %s: all places say the same of a lot', (type, bidAcceptance, steps) => {
  const sale = attend(type, bidAcceptance);
  const contradictions = steps.flatMap(([what, act, ...standings]) => {
    act(sale);
    return viewers.flatMap((viewer, index) => {
      // That a lot was withdrawn concerns everybody.
      const standing = standings[index] ?? (standings[0] === 'withdrawn' ? 'withdrawn' : '');
      const room = sale.getRooms().get(viewer)!;
      const word = viewer && sale.wordFor(viewer);
      // Who has followed the sale reads what they do who come now.
      return [room, { ...room, auction: sale.look(viewer) }].flatMap((seen) => {
        const places = placesOf(seen, word);
        const said = new Set(Object.values(places).map(meaningOf));
        said.delete('');
        const isTrue = standing ? said.size === 1 && said.has(standing) : said.size === 0;
        return isTrue ? [] : [{ what, viewer, standing, ...places }];
      });
    });
  });
  expect(contradictions).toEqual([]);
});

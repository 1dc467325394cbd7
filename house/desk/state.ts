import type { House } from '../house';
import { knownPassword } from '../identity/passwords';
import { askOf } from '../saleRooms/bidTable';
import { currentBid, isReserveMet, lotOnBlock } from '../saleRooms/book';
import { commands } from '../saleRooms/commands';
import { roomsOf } from '../saleRooms/rooms';
import { openLots } from '../saleRooms/timed';
import type { Auction, Lot } from '../store/types';
import { choices, fieldsOf } from './clientFields';
import { pushKinds } from './pushes';

const lotSummary = (auction: Auction, lot: Lot) => ({
  id: lot.id,
  nr: lot.nr,
  title: lot.title,
  imageId: lot.imageId,
  state: lot.state,
  withdrawn: lot.withdrawn,
  currentBid: currentBid(lot),
  ask: askOf(auction, lot),
  numberOfBids: lot.bids.length,
  reserveMet: isReserveMet(lot),
  estimate: lot.estimate,
  closingTime: lot.closingTime,
});

const currentLot = (auction: Auction): Lot | undefined =>
  auction.type === 'Live' ? lotOnBlock(auction) : openLots(auction)[0];

/** The whole house at a glance, as `GET /desk/state` tells it. */
export function deskState(house: House) {
  const { store } = house;
  const { held } = roomsOf(house);
  return {
    now: store.now(),
    clockShift: store.now() - Date.now(),
    tokenLifetime: house.identity.settings.tokenLifetime,
    clients: [...store.clients.values()]
      .filter(({ rival, deleted }) => !rival && !deleted)
      .map((client) => ({
        id: client.id,
        name: `${client.firstName} ${client.lastName}`,
        kind: client.kind,
        email: client.email,
        password: knownPassword(client.passwordHash),
        ...fieldsOf(client),
      })),
    sales: [...store.auctions.values()].map((auction) => {
      const lot = currentLot(auction);
      return {
        id: auction.id,
        saleNumber: auction.saleNumber,
        title: auction.title,
        type: auction.type,
        state: auction.state,
        location: auction.location,
        currency: auction.currency,
        starts: auction.dates.liveBidding ?? auction.dates.end,
        numberOfLots: auction.lots.length,
        isHeld: held.has(auction.id),
        currentLot: lot && lotSummary(auction, lot),
      };
    }),
    devices: [...store.deviceTokens.values()],
    faults: house.faults.list(),
    mails: house.mails.sent,
    collected: Object.fromEntries(
      house.collector.streams().map((stream) => [stream, house.collector.list(stream).length]),
    ),
    choices: { ...choices, push: Object.keys(pushKinds), command: Object.keys(commands) },
  };
}

/** One sale in detail: its lots, what happened last, and who waits for an answer. */
export function saleDetails({ store }: House, auction: Auction) {
  const name = (clientId?: string) => {
    const client = clientId === undefined ? undefined : store.clients.get(clientId);
    return client ? `${client.firstName} ${client.lastName}` : clientId;
  };
  const current = Math.max(
    0,
    auction.lots.findIndex(({ id }) => id === currentLot(auction)?.id),
  );
  return {
    lots: auction.lots.slice(Math.max(0, current - 2), current + 40).map((lot) => ({
      ...lotSummary(auction, lot),
      bids: lot.bids.slice(-6).map((bid) => ({ ...bid, name: name(bid.clientId) })),
    })),
    events: auction.events.slice(-30).reverse(),
    registrations: [...auction.registrations.values()]
      .filter(({ clientId }) => !store.clients.get(clientId)?.rival)
      .map((registration) => ({ ...registration, name: name(registration.clientId) })),
  };
}

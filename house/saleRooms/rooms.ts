/*
 * Ties a house's store to its sockets, its clock and the desk's commands, and keeps one such set
 * of rooms per house. The clock is given the same `held` set that `hold` changes, so a hold
 * reaches a clock that is already running. Desk orders are checked here before a command gets the
 * store, the sale and the order.
 */
import { readMinutes } from '../dates';
import { customerSchema } from '../graphql/schemas';
import type { House } from '../house';
import { startClock } from './clockwork';
import { commands, type Order } from './commands';
import { createSaleRoomSockets } from './socket';

type SaleRooms = ReturnType<typeof createSaleRooms>;

function createSaleRooms(house: House) {
  const { store } = house;
  /** Sales that the desk has taken over from their auctioneers. */
  const held = new Set<string>();
  const sockets = createSaleRoomSockets(house, customerSchema);
  let stopClock: (() => void) | undefined;

  return {
    held,
    sockets,
    /** From now on sales go on by themselves. */
    start() {
      // A second start keeps the running clock; another would leave the first with nobody able to
      // stop it.
      stopClock ??= startClock(store, held);
    },
    stop() {
      stopClock?.();
      stopClock = undefined;
      sockets.stop();
    },
    hold(auctionId: string, isHeld: boolean) {
      if (isHeld) held.add(auctionId);
      else held.delete(auctionId);
    },
    command(auctionId: string, name: string, order: Order = {}): unknown {
      const auction = store.auctions.get(auctionId);
      if (!auction) throw new Error(`There is no auction ${auctionId}`);
      // Only the table's own entries count, so a name such as "toString" finds no inherited
      // function.
      const command = Object.hasOwn(commands, name) ? commands[name] : undefined;
      if (!command) throw new Error(`The desk knows no "${name}"`);
      // An absent amount passes, but 0, -5 and 12.5 are refused before the command can change
      // anything.
      for (const amount of [order.amount, order.until]) {
        if (amount !== undefined && !(Number.isSafeInteger(amount) && amount > 0)) {
          throw new Error('Amounts are whole numbers above 0');
        }
      }
      if (order.minutes !== undefined) readMinutes(order.minutes);
      return command({ store, auction, order });
    },
  };
}

const rooms = new WeakMap<House, SaleRooms>();

/** The sale rooms of a house, opened when they are first asked for. */
export function roomsOf(house: House): SaleRooms {
  // Callers must share one object: a second would have its own `held` set and its own sockets.
  const known = rooms.get(house) ?? createSaleRooms(house);
  rooms.set(house, known);
  return known;
}

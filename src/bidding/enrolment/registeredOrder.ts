import { ordersFor, type EnrolmentOrder } from '@/auction/enrolmentOrders';
import * as LiveAuctionStore from '@/auction/liveAuctionStore';
import { shortLimit, withTimeLimit } from '@/core/timeLimit';
import { StringConstants } from '@/localisation/stringConstants';
import { showAlertBanner } from '@/navigation/alertBanners/showAlertBanner';
import { isStillAt, whenInView } from '@/navigation/commands';
import { sessionGuard } from '@/session/sessionCounter';
import * as UserStore from '@/session/user/userStore';
import { isSameRecord } from '@/utils';

/** No bid waits longer to be sent. */
const bidLimit = 3000;

const askForAccounts = (limit: number) =>
  withTimeLimit(limit, UserStore.getUserAuctionInterestData).catch(() => undefined);

const accountIn = (auctionId: string): string | undefined =>
  UserStore.getRegisteredAuctions().find((sale) => sale.auctionId === auctionId)?.accountId;

/**
 * Waits for the answer to an order. Another device may have come first, with another account, which the
 * answer doesn't tell: so that is asked meanwhile.
 */
export async function withAccount<Answer>(order: Promise<Answer>): Promise<Answer> {
  const [answer] = await Promise.all([order, askForAccounts(bidLimit)]);
  return answer;
}

/**
 * Whether a client who is registered for the sale by now is so as they have just declared. An earlier
 * order may have come first, or one from another device.
 */
export function isAsDeclared(auctionId: string, declared: EnrolmentOrder): boolean {
  const { accountId } = declared;
  const orders = ordersFor(auctionId);
  return (
    (accountIn(auctionId) ?? accountId) === accountId &&
    orders.length > 0 &&
    orders.every((order) => isSameRecord(order, declared))
  );
}

/** With which account the client bids in the sale and, where known, for whom; nothing if that can't be told. */
export async function describeRegistration(auctionId: string): Promise<string | undefined> {
  await askForAccounts(shortLimit);
  const orders = ordersFor(auctionId);
  const accountId = accountIn(auctionId) ?? common(orders.map((order) => order.accountId));
  if (!accountId) return undefined;
  const sameAccount = orders.filter((order) => order.accountId === accountId);
  const isAgentBidder = common(sameAccount.map((order) => order.isAgentBidder));
  const purpose = {
    true: StringConstants.youBidForSomeoneElse,
    false: StringConstants.youBidForYourself,
    undefined: () => '',
  }[`${isAgentBidder}`];
  return StringConstants.registeredWithAccount({ accountId }) + purpose();
}

/** The room in which a client has asked to be registered, and when. */
type Order = { auctionId: string; componentId: string; orderedAt: number };

/** When each word on a sale was last said. */
const saidAt = new Map<string, number>();

/**
 * Says in the room what has come of an order. Who has left it reads that at once, and for which sale. What
 * they have been told since the order is not said again: several can have the same end.
 */
export function showInRoom({ auctionId, componentId, orderedAt }: Order, message: string): void {
  const sameSession = sessionGuard();
  const title = LiveAuctionStore.getAuction(auctionId)?.name;
  const word = `${auctionId} ${message}`;
  const show = () => {
    if (!sameSession() || (saidAt.get(word) ?? 0) >= orderedAt) return;
    saidAt.set(word, performance.now());
    const isElsewhere = title !== undefined && !isStillAt(componentId);
    showAlertBanner(isElsewhere ? StringConstants.wordOnSale({ title, message }) : message);
  };
  whenInView(componentId, show, true);
}

/** The same by how the client is registered: in the room they need no account to go on. */
export async function showRegistration(order: Order): Promise<void> {
  const sameSession = sessionGuard();
  const description = await describeRegistration(order.auctionId);
  if (description && sameSession()) showInRoom(order, description);
}

/** What all values are, if they are the same. */
const common = <Value>(values: Value[]): Value | undefined =>
  new Set(values).size === 1 ? values[0] : undefined;

import {
  AuctionScreenSource,
  FeedScreenSource,
  LoginScreenSource,
  ProductViewedSource,
} from '@/analytics/enums';
import { isAndroid } from '@/core/devices';
import { observable } from '@/core/stores/observable';
import { getVisibleComponent } from '@/core/visibleComponent';
import type { TabIndex } from '@/core/vocabulary/constants';
import { loginScreenArgs } from '@/login/loginScreenArgs';
import { navigateToLot, navigateToRetail } from '@/lots/lotNavigation';
import { navigateToAuction } from '@/navigation/auctionNavigation';
import * as AppNavigation from '@/navigation/commands';
import { getComponent } from '@/navigation/engine/components';
import { getSelectedTab, getTabRootId } from '@/navigation/engine/engine';
import { handleNavigateToLotMap } from '@/navigation/layouts';
import { getScreen } from '@/navigation/screens';
import { navigateToPreferredCard } from '@/navigation/urlRouting';
import { isLoggedIn } from '@/session/auth';
import type {
  FeedNotificationPayload,
  ParsedPushNotification,
} from '@/session/parsePushNotification';
import { displayLocalNotification } from '@/session/pushNotifications';

/** Whether this run of the app has followed a notification: it then asks for no review. */
export const reactivePushOpened = observable(false);

type Payload<Kind extends FeedNotificationPayload['feedNotificationType']> = Extract<
  FeedNotificationPayload,
  { feedNotificationType: Kind }
>;

const visibleName = () => getVisibleComponent()?.componentName;

type Page = { auction?: { auctionId: string } };

async function openAuction({ externalId, auctionType }: Payload<'auction'>): Promise<void> {
  const visible = getVisibleComponent();
  const page = getComponent(visible?.componentId ?? '')?.passProps as Page | undefined;
  // The client already looks at it.
  if (page?.auction?.auctionId === externalId) return;
  if (visible?.componentName === 'PreferredCard' && isAndroid) {
    await AppNavigation.pop(visible.componentId);
  }
  const auction = { auctionId: externalId, auctionType };
  await AppNavigation.startFlow(() =>
    navigateToAuction({ auction, source: AuctionScreenSource.PUSH_NOTIFICATION }),
  );
}

function openRetailItem({ title, externalId, slug }: Payload<'retail_item'>): void {
  const source = ProductViewedSource.PUSH_NOTIFICATION;
  navigateToRetail({ retailId: externalId, slug, title, source });
}

async function openLot({ externalId, ...payload }: Payload<'lot'>): Promise<void> {
  const { title, auctionId, auctionType } = payload;
  const lot = { lotId: externalId, title, auctionId, auctionType, source: 'Push notification' };
  if (!getScreen(visibleName() ?? '')?.isLotPage) {
    return AppNavigation.startFlow(() => navigateToLot(lot));
  }
  // One lot page at a time: the tab's first screen opens the next one.
  await AppNavigation.dismissAllModals();
  const front = getVisibleComponent()?.componentId;
  if (front) await AppNavigation.popToRoot(front);
  const tab = getSelectedTab() as TabIndex | undefined;
  if (tab !== undefined) handleNavigateToLotMap[tab].set(lot);
}

const showFeed = (componentId: string | undefined) =>
  AppNavigation.startFlow(() =>
    AppNavigation.navigateToScreen('FeedScreen', componentId, {
      source: FeedScreenSource.PUSH_NOTIFICATION,
    }),
  );

async function openFeed({ navigateToScreen }: Payload<'multi'>): Promise<void> {
  if (navigateToScreen === 'PreferredCard') return navigateToPreferredCard();
  await AppNavigation.dismissAllModals();
  if (isLoggedIn()) {
    if (visibleName() === 'FeedScreen') return undefined;
    return showFeed(undefined);
  }
  const goOn = () => void showFeed(getTabRootId());
  return AppNavigation.startFlow(() =>
    AppNavigation.navigateToModal(
      'Login',
      loginScreenArgs(LoginScreenSource.PUSH_NOTIFICATION, goOn),
    ),
  );
}

/** Opens what a pressed notification of the house's feed is about. */
export async function openFeedNotification(payload: FeedNotificationPayload): Promise<void> {
  switch (payload.feedNotificationType) {
    case 'auction':
      return openAuction(payload);
    case 'retail_item':
      return openRetailItem(payload);
    case 'lot':
      return openLot(payload);
    case 'multi':
      return openFeed(payload);
  }
}

/** Android does not show these while the app is in front (`platform/notifications.ts`). */
export function showFeedNotification(push: ParsedPushNotification): void {
  const { title, message, payload, foreground } = push;
  if (isAndroid && payload && foreground) void displayLocalNotification(title, message, payload);
}

import { getStatusBarHeight } from '@/core/devices';
import * as ports from '@/core/ports';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { mergeOptions } from '@/navigation/commands';
import { tabBarHeight } from '@/navigation/engine/TabBar';
import { topBarHeight } from '@/navigation/engine/TopBar';
import { store } from '@/session/globalStore/globalStore';
import { visibleScreenSelector } from '@/session/globalStore/selectors';

/** Gives the lower layers what they need of the upper ones. */
export function fillPorts(): void {
  ports.texts.fill({ ...StringConstants, ...textsOf('AuctionTimer') });
  ports.visibleScreen.fill(() => {
    const screen = visibleScreenSelector(store.getState());
    return screen?.componentId ? screen : undefined;
  });
  ports.statusBarBackground.fill((componentId, backgroundColor) =>
    mergeOptions(componentId, { statusBar: { backgroundColor } }),
  );
  ports.navigationConstants.fill(async () => ({
    statusBarHeight: getStatusBarHeight(),
    topBarHeight,
    bottomTabsHeight: tabBarHeight,
  }));
}

import type { ManageInterestsScreenSource, ManageInterestScreenTab } from '@/analytics/enums';
import { currentManageInterestScreenTab } from '@/navigation/auctionNavigation';
import { navigateToScreen } from '@/navigation/commands';

type ManageInterestsArguments = { source?: ManageInterestsScreenSource };

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    ManageInterests: ManageInterestsArguments;
  }
}

export const manageInterestsScreenArgs = (
  source: ManageInterestsScreenSource,
): ManageInterestsArguments => ({ source });

/** Opens Manage Interests on a tab of its own. */
export function navigateToManageInterestScreenTab(
  tab: ManageInterestScreenTab,
  componentId: string,
  source: ManageInterestsScreenSource,
): void {
  currentManageInterestScreenTab.set(tab);
  void navigateToScreen('ManageInterests', componentId, manageInterestsScreenArgs(source));
}

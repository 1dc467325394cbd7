import type { ManageInterestsScreenSource, ManageInterestScreenTab } from '@/analytics/enums';
import { currentManageInterestScreenTab } from '@/navigation/auctionNavigation';
import { navigateToScreen } from '@/navigation/commands';
import type { ArgumentsOf } from '@/navigation/screenArguments';

export const manageInterestsScreenArgs = (
  source: ManageInterestsScreenSource,
): ArgumentsOf<'ManageInterests'> => ({ source });

/** Opens Manage Interests on a tab of its own. */
export function navigateToManageInterestScreenTab(
  tab: ManageInterestScreenTab,
  componentId: string,
  source: ManageInterestsScreenSource,
): void {
  currentManageInterestScreenTab.set(tab);
  void navigateToScreen('ManageInterests', componentId, manageInterestsScreenArgs(source));
}

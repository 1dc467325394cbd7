import { AuctionsScreenSource } from '@/analytics/enums';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import type { TabRoute } from '@/ui/tabs/TabView';
import { bidOrBids } from '@/utils';
import type { UserNumberOfBids } from './useMyBidsWithAuction';

const EmptyOnlineBids = textsOf('EmptyOnlineBids');
const { active_string, won_string, lost_string } = StringConstants;

export type MyBidsTab = TabRoute & {
  key: 'active' | 'won' | 'lost';
  /** As the screen's events name it. */
  title: string;
  label: () => string;
  count: Exclude<keyof UserNumberOfBids, 'askedAt'>;
  /** "3 active bids", "2 bids won". */
  tell: (count: number) => string;
  /** Says that there are none, and where its way to the calendar is counted. */
  empty: () => string;
  auctionTabSource: AuctionsScreenSource;
};

export const myBidsTabs: readonly MyBidsTab[] = [
  {
    key: 'active',
    title: 'Active',
    translatebleTitle: active_string,
    label: EmptyOnlineBids.activeBids,
    testID: 'active-tab',
    count: 'numberOfActiveBids',
    tell: (count) => `${count} ${active_string()} ${bidOrBids(count)}`,
    empty: () => EmptyOnlineBids.youDoNotHaveAny() + EmptyOnlineBids.activeBids(),
    auctionTabSource: AuctionsScreenSource.MY_BIDS_PAGE_ACTIVE_TAB_EMPTY_STATE,
  },
  {
    key: 'won',
    title: 'Won',
    translatebleTitle: won_string,
    label: EmptyOnlineBids.wonBids,
    testID: 'won-tab',
    count: 'numberOfBidsWon',
    tell: (count) => `${count} ${bidOrBids(count)} ${won_string()}`,
    empty: StringConstants.emptyBidsNotWon,
    auctionTabSource: AuctionsScreenSource.MY_BIDS_PAGE_WON_TAB_EMPTY_STATE,
  },
  {
    key: 'lost',
    title: 'Lost',
    translatebleTitle: lost_string,
    label: EmptyOnlineBids.lostBids,
    testID: 'lost-tab',
    count: 'numberOfLostBids',
    tell: (count) => `${count} ${bidOrBids(count)} ${lost_string()}`,
    empty: StringConstants.emptyBidsNotLost,
    auctionTabSource: AuctionsScreenSource.MY_BIDS_PAGE_LOST_TAB_EMPTY_STATE,
  },
];

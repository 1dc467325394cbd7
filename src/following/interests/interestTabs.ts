import { FollowUnfollowSource, ManageInterestScreenTab } from '@/analytics/enums';
import * as AppEnvironment from '@/core/settings/environment';
import { TOPIC_TYPES } from '@/core/vocabulary/topicTypes';
import { StringConstants } from '@/localisation/stringConstants';

const { CREATOR, DEPARTMENT, OBJECT_TYPE } = TOPIC_TYPES;

/** The tabs of Manage Interests, in their order. */
export const interestTabs = [
  {
    key: ManageInterestScreenTab.ALL,
    title: 'All',
    translatebleTitle: StringConstants.all,
    topicTypes: [],
    /** What is shown without a search text. */
    indexName: AppEnvironment.getAlgoliaFollowableRankAscNewApp,
    source: FollowUnfollowSource.MANAGE_INTERESTS_ALL,
  },
  {
    key: ManageInterestScreenTab.TOPICS,
    title: 'Topics',
    translatebleTitle: StringConstants.topics,
    topicTypes: [DEPARTMENT, OBJECT_TYPE],
    indexName: AppEnvironment.getAlgoliaFollowableTopicsTitleAscNewApp,
    source: FollowUnfollowSource.MANAGE_INTERESTS_TOPICS,
  },
  {
    key: ManageInterestScreenTab.ARTISTS_AND_MAKERS,
    title: 'Artists & Makers',
    translatebleTitle: StringConstants.artistsAndMakers,
    topicTypes: [CREATOR],
    indexName: AppEnvironment.getAlgoliaFollowableRankAscNewApp,
    source: FollowUnfollowSource.MANAGE_INTERESTS_ARTISTS_AND_MAKERS,
  },
] as const;

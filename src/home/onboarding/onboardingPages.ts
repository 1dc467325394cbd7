import { FollowUnfollowSource, OnboardingPage } from '@/analytics/enums';
import { TOPIC_TYPES } from '@/core/vocabulary/topicTypes';
import { StringConstants } from '@/localisation/stringConstants';

/** What a new client chooses from, page by page. */
export const onboardingPages = [
  {
    page: OnboardingPage.TOPICS,
    topicTypes: [TOPIC_TYPES.DEPARTMENT, TOPIC_TYPES.OBJECT_TYPE],
    title: StringConstants.topicsTitle,
    description: StringConstants.topicsSubtitle,
    placeholder: StringConstants.searchbarPlaceholderTopics,
    source: FollowUnfollowSource.ONBOARDING_TOPICS,
    /** What of `useTabAnimation` follows the page's list. */
    motion: {
      scroll: 'topicScrollAnim',
      titleOpacity: 'onboardingTopicsHeaderTextOpacity',
      lift: 'onboardingTopicsHeaderTranslate',
    },
  },
  {
    page: OnboardingPage.ARTISTS_MAKERS,
    topicTypes: [TOPIC_TYPES.CREATOR],
    title: StringConstants.artistsTitle,
    description: StringConstants.artistsSubtitle,
    placeholder: StringConstants.searchbarPlaceholderArtists,
    source: FollowUnfollowSource.ONBOARDING_ARTISTS_AND_MAKERS,
    motion: {
      scroll: 'artistsScrollAnim',
      titleOpacity: 'onboardingArtistsHeaderTextOpacity',
      lift: 'onboardingArtistsHeaderTranslate',
    },
  },
] as const;
export type OnboardingPageRecord = (typeof onboardingPages)[number];

/** The same for what a search finds on either page. */
export const searchMotion = {
  scroll: 'searchScrollAnim',
  titleOpacity: 'onboardingSearchHeaderTextOpacity',
  lift: 'onboardingSearchHeaderTranslate',
} as const;

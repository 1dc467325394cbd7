import type { StyleProp, ViewStyle } from 'react-native';
import {
  LoginScreenSource,
  ManageInterestScreenTab,
  ManageInterestsScreenSource,
} from '@/analytics/enums';
import { StringConstants } from '@/localisation/stringConstants';
import { useComponentId } from '@/navigation/screenLifecycle';
import { useRefresh } from '@/ui/pageRefresh';
import { RecommendationSnippet, type RecommendationSnippetSource } from './RecommendationSnippet';
import { useRecommendationFollow } from './useRecommendationFollow';

const kinds = {
  department: {
    title: StringConstants.recommendationSnippetTopicsTitle,
    tab: ManageInterestScreenTab.TOPICS,
    sources: {
      FOR_YOU: 'FYP_TOPIC_SNIPPET',
      FEED: 'MYFEED_SCREEN_TOPIC_SNIPPET',
      COLLECTIONS: 'COLLECTIONS_FOLLOWING_TAB_TOPIC_SNIPPET',
    },
    testID: 'DepartmentRecommendationSnippet',
  },
  creator: {
    title: StringConstants.recommendationSnippetCreatorsTitle,
    tab: ManageInterestScreenTab.ARTISTS_AND_MAKERS,
    sources: {
      FOR_YOU: 'FYP_ARTIST_AND_MAKER_SNIPPET',
      FEED: 'MYFEED_SCREEN_ARTIST_AND_MAKER_SNIPPET',
      COLLECTIONS: 'COLLECTIONS_FOLLOWING_TAB_ARTIST_AND_MAKER_SNIPPET',
    },
    testID: 'CreatorRecommendationSnippet',
  },
} as const;
export type RecommendationKind = keyof typeof kinds;

type RecommendationsProps = {
  kind: RecommendationKind;
  /** The page that proposes them. */
  place: RecommendationSnippetSource;
  style?: StyleProp<ViewStyle>;
};

/** Topics, or artists and makers, that the client may want to follow. */
export function Recommendations({ kind, place, style }: RecommendationsProps) {
  const { data, loading, error, handleFollow, handleViewAll, refetch } = useRecommendationFollow(
    kind,
    useComponentId(),
  );
  useRefresh(refetch, error);
  const { title, tab, sources, testID } = kinds[kind];
  const source = sources[place];
  return (
    <RecommendationSnippet
      title={title()}
      data={data}
      loading={loading}
      onFollow={handleFollow}
      onViewAll={() =>
        handleViewAll(tab, ManageInterestsScreenSource[source], LoginScreenSource[source])
      }
      source={place}
      testID={testID}
      style={{ container: style }}
    />
  );
}

import { StyleSheet } from 'react-native';
import {
  LoginScreenSource,
  ManageInterestScreenTab,
  ManageInterestsScreenSource,
} from '@/analytics/enums';
import { RecommendationSnippet } from '@/following/RecommendationSnippet';
import { useRecommendationFollow } from '@/following/useRecommendationFollow';
import { StringConstants } from '@/localisation/stringConstants';
import { useComponentId } from '@/navigation/screenLifecycle';
import { useRefresh } from '../pageRefresh';

const kinds = {
  department: {
    title: StringConstants.recommendationSnippetTopicsTitle,
    tab: ManageInterestScreenTab.TOPICS,
    source: 'FYP_TOPIC_SNIPPET',
    testID: 'DepartmentRecommendationSnippet',
  },
  creator: {
    title: StringConstants.recommendationSnippetCreatorsTitle,
    tab: ManageInterestScreenTab.ARTISTS_AND_MAKERS,
    source: 'FYP_ARTIST_AND_MAKER_SNIPPET',
    testID: 'CreatorRecommendationSnippet',
  },
} as const;

function Recommendations({ kind }: { kind: keyof typeof kinds }) {
  const { data, loading, handleFollow, handleViewAll, refetch } = useRecommendationFollow(
    kind,
    useComponentId(),
  );
  useRefresh(refetch);
  const { title, tab, source, testID } = kinds[kind];
  return (
    <RecommendationSnippet
      title={title()}
      data={data}
      loading={loading}
      onFollow={handleFollow}
      onViewAll={() =>
        handleViewAll(tab, ManageInterestsScreenSource[source], LoginScreenSource[source])
      }
      source="FOR_YOU"
      testID={testID}
      style={{ container: styles.card }}
    />
  );
}

export const TopicRecommendations = () => <Recommendations kind="department" />;
export const CreatorRecommendations = () => <Recommendations kind="creator" />;

const styles = StyleSheet.create({ card: { marginHorizontal: 16, marginBottom: 32 } });

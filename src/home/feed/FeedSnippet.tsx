import { StyleSheet, View } from 'react-native';
import {
  FeedScreenSource,
  FYPSource,
  LoginScreenSource,
  ManageInterestsScreenSource,
} from '@/analytics/enums';
import type { FeedActivity } from '@/api/aggregatedFeed';
import { manageInterestsScreenArgs } from '@/following/navigateToManageInterests';
import { QuickSaveContainer } from '@/following/QuickSaveButton';
import { StringConstants } from '@/localisation/stringConstants';
import { logInToOnboarding } from '@/login/onboarding';
import { navigateToScreen } from '@/navigation/commands';
import { useComponentId } from '@/navigation/screenLifecycle';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { CardRow } from '@/ui/CardRow';
import { FeedIcon } from '@/ui/icons';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { range } from '@/utils';
import { EmptyDataWidget, FailedBlock } from '../EmptyDataWidget';
import { pictureCardSize } from '../PictureCard';
import { savableOf } from './activities';
import { FeedSnippetActivity } from './FeedSnippetActivity';
import { useFeedSnippetData } from './useFeedSnippetData';

/** The latest of what the client follows, as a block of For You. */
export function FeedSnippet() {
  const componentId = useComponentId();
  const feed = useFeedSnippetData();

  const title = StringConstants.feedSnippetTitle();
  const empty = { title, icon: <FeedIcon />, style: styles.block };
  const getStarted = {
    ...empty,
    description: StringConstants.feedSnippetNoFollowsMSG(),
    buttonText: StringConstants.feedSnippetFollowsCTA(),
  };
  switch (feed.state) {
    case 'visitor': {
      const source = LoginScreenSource.FEED_SNIPPET_EMPTY_STATE;
      return (
        <EmptyDataWidget
          {...getStarted}
          testID="FeedSnippet_NoLogin"
          onCTAPress={() => logInToOnboarding({ source, componentId })}
        />
      );
    }
    case 'noFollows':
      return (
        <EmptyDataWidget
          {...getStarted}
          testID="FeedSnippet_NoFollow"
          onCTAPress={() => void navigateToScreen('OnboardingScreen', componentId)}
        />
      );
    case 'noNews': {
      const args = manageInterestsScreenArgs(ManageInterestsScreenSource.FEED_EMPTY_STATE);
      return (
        <EmptyDataWidget
          {...empty}
          testID="FeedSnippet_NoData"
          description={StringConstants.feedSnippetEmptyFeedMSG()}
          buttonText={StringConstants.feedSnippetEmptyFeedCTA()}
          onCTAPress={() => void navigateToScreen('ManageInterests', componentId, args)}
        />
      );
    }
    case 'failed':
      return (
        <FailedBlock title={title} error={feed.error} onRetry={feed.retry} style={styles.block} />
      );
  }
  const source = FeedScreenSource.FOR_YOU_PAGE;
  return (
    <View testID="FeedSnippet" style={styles.block}>
      <BigSnippetTitle
        title={title}
        description={StringConstants.feedSnippetSubline()}
        onViewAllPress={
          feed.state === 'ready'
            ? () => void navigateToScreen('FeedScreen', componentId, { source })
            : undefined
        }
        style={styles.title}
      />
      {feed.state === 'ready' ? (
        <FeedSnippetList data={feed.activities} />
      ) : (
        <FeedSnippetSkeleton />
      )}
    </View>
  );
}

const FeedSnippetList = ({ data }: { data: FeedActivity[] }) => (
  <CardRow
    testID="FeedSnippetList"
    data={data}
    keyExtractor={({ activityId }) => activityId}
    renderItem={({ item }) => (
      <QuickSaveContainer {...savableOf(item)} origin={FYPSource.MY_FEED}>
        <FeedSnippetActivity item={item} />
      </QuickSaveContainer>
    )}
  />
);

const FeedSnippetSkeleton = () => (
  <View testID="FeedSnippetSkeleton" style={styles.skeleton}>
    {range(7).map((index) => (
      <View key={index}>
        <ShimmerBox style={styles.picture} />
        <ShimmerBox style={{ width: 190, height: 19, marginTop: 16, marginBottom: 8 }} />
        <ShimmerBox style={{ width: 160, height: 17 }} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  block: { marginBottom: 32 },
  title: { margin: 16 },
  skeleton: { flexDirection: 'row', gap: 16, marginLeft: 16, overflow: 'hidden' },
  picture: { width: pictureCardSize, height: pictureCardSize, borderRadius: 10 },
});

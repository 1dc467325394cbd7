import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { FollowUnfollowSource } from '@/analytics/enums';
import { followUnfollowEvent } from '@/analytics/eventBuilders/home';
import { trackEvent } from '@/analytics/tracker';
import { ColorPalette } from '@/core/colors';
import { enumeration, type ValueOf } from '@/core/enumeration';
import { valueToFeedType } from '@/core/vocabulary/topicTypes';
import { StringConstants } from '@/localisation/stringConstants';
import { Button } from '@/ui/buttons/Button';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { HeadlineBold20, HeadlineMedium16 } from '@/ui/typography';
import { useIsNarrow } from '@/ui/useSideSpacing';
import { FollowButton } from './FollowButton';
import type { Recommendation } from './useRecommendationFollow';

/** The screen that shows recommendations. */
export const RecommendationSnippetSource = enumeration('FOR_YOU', 'FEED', 'COLLECTIONS');
export type RecommendationSnippetSource = ValueOf<typeof RecommendationSnippetSource>;

const followSources = {
  FOR_YOU: FollowUnfollowSource.FYP_RECOMMENDATION,
  FEED: FollowUnfollowSource.FEED_RECOMMENDATION,
  COLLECTIONS: FollowUnfollowSource.COLLECTIONS_RECOMMENDATION,
};

type RecommendationSnippetProps = {
  title: string;
  data: Recommendation[];
  onFollow: (following: boolean, type: string, id: string) => void;
  onViewAll: () => void;
  loading: boolean;
  style?: { container?: StyleProp<ViewStyle> };
  testID?: string;
  source: RecommendationSnippetSource;
};

/** A card that proposes topics, or artists and makers, to follow. Without any there is no card. */
export function RecommendationSnippet(props: RecommendationSnippetProps) {
  const { data, source, onFollow } = props;
  const header = <HeadlineBold20 role="heading">{props.title}</HeadlineBold20>;
  if (props.loading) {
    return <RecommendationSnippetSkeleton Header={header} style={props.style?.container} />;
  }
  if (data.length === 0) return null;

  const press = ({ following, type, id, headline }: Recommendation) => {
    const feedType = valueToFeedType(type);
    if (feedType) {
      trackEvent(followUnfollowEvent(followSources[source], !following, headline, id, feedType));
    }
    onFollow(following, type, id);
  };
  return (
    <View testID={props.testID} style={[styles.card, props.style?.container]}>
      {header}
      <View testID="RecommendationSnippet_ItemList" style={styles.list}>
        {data.map((item) => (
          <RecommendationSnippetItem key={item.id} {...item} onFollow={() => press(item)} />
        ))}
      </View>
      <Button
        title={StringConstants.viewAllButton()}
        accessibilityLabel={`${StringConstants.viewAllButton()}: ${props.title}`}
        size="regular"
        onPress={props.onViewAll}
      />
    </View>
  );
}

/** Beside a larger one, narrow windows have no room for the words of a name. */
function usePictureSize() {
  const side = useIsNarrow() ? 40 : 64;
  return { width: side, height: side };
}

type ItemProps = {
  image?: string;
  headline: string;
  following: boolean;
  onFollow: () => void;
};

function RecommendationSnippetItem({ image, headline, following, onFollow }: ItemProps) {
  return (
    <View testID="RecommendationSnippetItem" style={styles.row}>
      <ImageWithPlaceholder
        testID="RecommendationSnippetItem_Image"
        imageURI={image}
        style={[styles.picture, usePictureSize()]}
      />
      <HeadlineMedium16 numberOfLines={2} style={styles.name}>
        {headline}
      </HeadlineMedium16>
      <FollowButton
        name={headline}
        following={following}
        onFollow={onFollow}
        style={[styles.button, !following && { borderColor: ColorPalette.black }]}
      />
    </View>
  );
}

type SkeletonProps = { Header: ReactNode; style?: StyleProp<ViewStyle> };

function RecommendationSnippetSkeleton({ Header, style }: SkeletonProps) {
  const pictureSize = usePictureSize();
  return (
    <View testID="RecommendationSnippetSkeleton" style={[styles.card, style]}>
      {Header}
      <View style={styles.list}>
        {[1, 2, 3, 4, 5].map((row) => (
          <View key={row} testID="RecommendationSnippetSkeleton_Item" style={styles.row}>
            <ShimmerBox style={[styles.picture, pictureSize]} />
            <View style={styles.name}>
              <ShimmerBox style={{ width: 120, height: 18 }} />
            </View>
            <ShimmerBox style={styles.button} />
          </View>
        ))}
      </View>
      <ShimmerBox style={{ height: 40, borderRadius: 4 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: 16,
    paddingVertical: 32,
    borderRadius: 16,
    backgroundColor: ColorPalette.white,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.1)',
  },
  list: { gap: 16, marginTop: 24, marginBottom: 32 },
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { borderRadius: 32, backgroundColor: ColorPalette.grey20 },
  name: { flex: 1, marginLeft: 16, marginRight: 12 },
  button: { minWidth: 92, height: 40, borderRadius: 4 },
});

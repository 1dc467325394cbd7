import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { getAssetType, getImageUrl } from '@/core/imageUrls';
import { TOPIC_TYPES } from '@/core/vocabulary/topicTypes';
import { FollowButton } from '@/following/FollowButton';
import { pressFollow, type TopicProps } from '@/following/TopicRow';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { HeadlineMedium16 } from '@/ui/typography';

/** Two cards side by side on a phone, more where there is room. */
const columnsIn = (width: number) => (width < 700 ? 2 : 4);

function useCardWidth(): number {
  const { width } = useWindowDimensions();
  // The list keeps 16 on both sides, and each card 8.
  return (width - 32) / columnsIn(width) - 16;
}

/** A topic, artist or maker as a picture with the button that follows it. */
function OnboardingBigTopic({ topic, isFollowing, place }: TopicProps) {
  const width = useCardWidth();
  const name = topic.title.trim();
  return (
    <View testID="OnboardingBigTopic" style={[styles.card, { width }]}>
      <ImageWithPlaceholder
        imageURI={getImageUrl(getAssetType(topic.topicType), topic.objectID)}
        style={{
          width,
          height: width,
          borderRadius: topic.topicType === TOPIC_TYPES.CREATOR ? width / 2 : 6,
        }}
      />
      <HeadlineMedium16 numberOfLines={3} style={styles.name}>
        {name}
      </HeadlineMedium16>
      <FollowButton
        name={name}
        following={isFollowing}
        onFollow={() => pressFollow(topic, isFollowing, place)}
        size="small"
        style={styles.button}
      />
    </View>
  );
}

function OnboardingBigTopicSkeleton() {
  const width = useCardWidth();
  return (
    <View style={[styles.card, { width }]}>
      <ShimmerBox style={{ width, height: width, borderRadius: 6 }} />
      <ShimmerBox style={styles.nameShape} />
      <ShimmerBox style={styles.buttonShape} />
    </View>
  );
}

/** For a `TopicList`. */
export const useTopicCards = () => ({
  Card: OnboardingBigTopic,
  Skeleton: OnboardingBigTopicSkeleton,
  columns: columnsIn(useWindowDimensions().width),
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', marginHorizontal: 8, marginTop: 24 },
  name: { flexGrow: 1, marginVertical: 12, textAlign: 'center', color: ColorPalette.black },
  button: { minWidth: 100 },
  nameShape: { width: '70%', height: 16, marginVertical: 12 },
  buttonShape: { width: 100, height: 34, borderRadius: 4 },
});

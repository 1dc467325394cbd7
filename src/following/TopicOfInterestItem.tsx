import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { TOPIC_TYPES } from '@/core/vocabulary/topicTypes';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { BodyRegular12, HeadlineMedium16 } from '@/ui/typography';
import { FollowButton } from './FollowButton';

type TopicOfInterestItemProps = {
  topicName: string;
  tagline?: string;
  imageURI: string;
  following: boolean;
  onFollow: () => void;
  topicType: string;
};

/** A topic, artist or maker with the button that follows it. */
export function TopicOfInterestItem(props: TopicOfInterestItemProps) {
  const { tagline } = props;
  const name = props.topicName.trim();
  return (
    <View testID="TopicOfInterestItem" style={styles.row}>
      <ImageWithPlaceholder
        imageURI={props.imageURI}
        style={[styles.picture, props.topicType === TOPIC_TYPES.CREATOR && styles.round]}
      />
      <View style={styles.texts}>
        <HeadlineMedium16 numberOfLines={2} style={styles.name}>
          {name}
        </HeadlineMedium16>
        {tagline ? <BodyRegular12 style={styles.tagline}>{tagline}</BodyRegular12> : null}
      </View>
      <FollowButton
        name={name}
        following={props.following}
        onFollow={props.onFollow}
        size="small"
        style={styles.button}
      />
    </View>
  );
}

export const TopicOfInterestItemSkeleton = () => (
  <View testID="TopicOfInterestItemSkeleton" style={styles.row}>
    <ShimmerBox style={styles.picture} />
    <View style={[styles.texts, { gap: 6 }]}>
      <ShimmerBox style={{ height: 16, width: '70%' }} />
      <ShimmerBox style={{ height: 12, width: '50%' }} />
    </View>
    <ShimmerBox style={styles.buttonShape} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 16 },
  picture: { width: 48, height: 48, borderRadius: 4, backgroundColor: ColorPalette.grey20 },
  round: { borderRadius: 24 },
  texts: { flex: 1, marginHorizontal: 16 },
  name: { color: ColorPalette.black },
  tagline: { marginTop: 4, color: ColorPalette.grey80 },
  button: { minWidth: 100 },
  buttonShape: { width: 100, height: 34, borderRadius: 4 },
});

import { Image, StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { useRecommendationFollow } from '@/following/useRecommendationFollow';
import { StringConstants } from '@/localisation/stringConstants';
import { useComponentId } from '@/navigation/screenLifecycle';
import { Button } from '@/ui/buttons/Button';
import { ImageAssets } from '@/ui/images';
import { BodyRegular14, HeadlineBold20 } from '@/ui/typography';

/** Leads to all that can be followed; a visitor signs in on the way. */
export function ImproveRecommendations() {
  const { handleNavigateToManage } = useRecommendationFollow('interests', useComponentId());
  return (
    <View testID="ImproveRecommendation" style={styles.card}>
      <PhotoCollage />
      <View style={styles.content}>
        <HeadlineBold20 role="heading" style={styles.text}>
          {StringConstants.sectionHeaderText()}
        </HeadlineBold20>
        <BodyRegular14 style={[styles.text, styles.body]}>
          {StringConstants.sectionBodyText()}
        </BodyRegular14>
        <Button
          title={StringConstants.viewAllButton()}
          accessibilityLabel={`${StringConstants.viewAllButton()}: ${StringConstants.sectionHeaderText()}`}
          size="regular"
          onPress={handleNavigateToManage}
        />
      </View>
    </View>
  );
}

const { collageImageOne, collageImageTwo, collageImageThree } = ImageAssets;

const PhotoCollage = () => (
  <View testID="PhotoCollage" style={styles.collage}>
    {[collageImageOne, collageImageTwo, collageImageThree].map((picture, index) => (
      <Image key={index} source={picture} resizeMode="cover" style={styles.picture} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 32,
    borderRadius: 16,
    backgroundColor: ColorPalette.white,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.1)',
  },
  collage: {
    flexDirection: 'row',
    height: 108,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    overflow: 'hidden',
  },
  picture: { flex: 1, height: 108 },
  content: { alignItems: 'center', gap: 12, padding: 24 },
  text: { textAlign: 'center' },
  body: { lineHeight: 20, color: ColorPalette.grey80 },
});

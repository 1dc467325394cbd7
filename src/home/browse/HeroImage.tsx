import { LinearGradient } from 'expo-linear-gradient';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { ColorPalette } from '@/core/colors';
import { ShimmerBox } from '@/ui/loading/ShimmerBox';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular16, TitleLarge } from '@/ui/typography';
import { useHeroHeight } from '../homeTabs';

type HeroImageProps = {
  source: string;
  loading: boolean;
  headline?: string;
  tagline?: string;
  /** Without it the picture cannot be pressed. */
  onPress?: () => void;
  testID: string;
  style?: StyleProp<ViewStyle>;
};

/** A picture as wide as the window, with a headline at its foot. */
export function HeroImage({ onPress, testID, style, ...picture }: HeroImageProps) {
  const content = <HeroPicture {...picture} testID={testID} />;
  return onPress ? (
    <Touchable
      testID={testID}
      accessibilityRole="link"
      pressedStyle={null}
      style={style}
      onPress={onPress}
    >
      {content}
    </Touchable>
  ) : (
    <View testID={testID} style={style}>
      {content}
    </View>
  );
}

type HeroPictureProps = Omit<HeroImageProps, 'onPress' | 'style'>;

function HeroPicture({ source, loading, headline, tagline, testID }: HeroPictureProps) {
  const { width } = useWindowDimensions();
  return (
    <ImageWithPlaceholder
      imageURI={source}
      style={[styles.ground, { width, height: useHeroHeight() }]}
    >
      <View style={[StyleSheet.absoluteFill, styles.tint]}>
        <LinearGradient colors={shade} style={styles.shade} />
      </View>
      {loading ? (
        <View testID="HeroImageTextSkeleton" style={styles.texts}>
          <ShimmerBox style={[styles.bar, { width: 254, height: 32 }]} />
          <ShimmerBox style={[styles.bar, { width: 155, height: 16 }]} />
        </View>
      ) : (
        <View testID={`${testID}_Content`} style={styles.texts}>
          <TitleLarge style={{ color: ColorPalette.white }}>{headline}</TitleLarge>
          <BodyRegular16 numberOfLines={2} style={{ color: ColorPalette.grey20 }}>
            {tagline}
          </BodyRegular16>
        </View>
      )}
    </ImageWithPlaceholder>
  );
}

/** From the middle of the picture down, so that white text can be read on any of them. */
const shade = ['rgba(0, 0, 0, 0)', 'rgba(0, 0, 0, 1)'] as const;

const styles = StyleSheet.create({
  // The white titles over it can be read before the picture has come, too.
  ground: { backgroundColor: ColorPalette.grey80 },
  tint: { justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  shade: { height: '50%' },
  texts: { position: 'absolute', left: 24, right: 24, bottom: 90, gap: 8 },
  bar: { backgroundColor: ColorPalette.white },
});

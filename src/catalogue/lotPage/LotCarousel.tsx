import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { departmentNamesToCategory } from '@/analytics/analyticsStore';
import { productInteractionAlternativeImage, type TrackedLot } from '@/analytics/screenAnalytics';
import { entranceOf, type PageAnimation } from '@/bidding/lotPanel/pageAnimation';
import { navigateToModal } from '@/navigation/commands';
import { Carousel } from '@/ui/pictures/Carousel';
import { NoPicture } from '@/ui/pictures/NoPicture';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useIsWide } from '@/ui/useSideSpacing';
import { getARImageUrl, isArSupported, type LotCarouselImage } from '@/utils';
import { ArViewButton } from './ArViewButton';
import { LotVideoButton } from './LotVideoButton';

type LotCarouselProps = {
  images?: LotCarouselImage[];
  /** Stand above a picture that fills the screen. */
  title?: string;
  subtitle?: string;
  isWithdrawn?: boolean;
  brightcoveVideoId?: string;
  pageAnimation?: PageAnimation;
  /** How large the lot is, if it can be shown in the client's own room. */
  size?: { width: number; height: number };
  /** How analytics know the lot. */
  product: TrackedLot;
  departmentNames: readonly string[];
};

/** A lot's pictures, to be leafed through and enlarged, over the way to its film. */
export function LotCarousel({ images = [], product, ...props }: LotCarouselProps) {
  const { title, subtitle } = props;
  const height = useIsWide() ? 500 : 340;
  const size = isArSupported ? props.size : undefined;
  const trackTurn = () =>
    productInteractionAlternativeImage({
      ...product,
      departmentCategory: departmentNamesToCategory(props.departmentNames),
    });
  return (
    <>
      {size && (
        <ArViewButton
          {...product}
          widthInMeters={size.width}
          heightInMeters={size.height}
          imageUrl={getARImageUrl(images)}
        />
      )}
      <Animated.View
        style={[styles.area, { height }, size && styles.under, entranceOf(props.pageAnimation)]}
      >
        {images.length === 0 ? (
          <NoPicture />
        ) : (
          <Carousel onPageChange={trackTurn}>
            {images.map((image, index) => (
              <Touchable
                key={`${index} ${image.imagePathMedium}`}
                accessibilityLabel="Lot carousel image"
                style={[styles.slide, props.isWithdrawn && styles.withdrawn]}
                onPress={() =>
                  void navigateToModal('FullscreenImage', {
                    imagePath: image.imagePathLarge ?? image.imagePathMedium ?? '',
                    title,
                    subtitle,
                  })
                }
              >
                <QuorlensImage
                  imageUrl={image.imagePathMedium}
                  thumbnailUrl={image.imagePathExtraSmall}
                />
              </Touchable>
            ))}
          </Carousel>
        )}
        <LotVideoButton brightcoveVideoId={props.brightcoveVideoId} />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  under: { marginTop: 12 },
  area: {
    width: '100%',
    marginTop: 20,
    marginBottom: 10,
    backgroundColor: color.white,
  },
  slide: { height: '94%' },
  withdrawn: { opacity: 0.6 },
});

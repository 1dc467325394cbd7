import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { entranceOf, type PageAnimation } from '@/bidding/lotPanel/pageAnimation';
import { navigateToModal } from '@/navigation/commands';
import { Carousel } from '@/ui/pictures/Carousel';
import { NoPicture } from '@/ui/pictures/NoPicture';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { isTablet, type LotCarouselImage } from '@/utils';
import { LotVideoButton } from './LotVideoButton';

type LotCarouselProps = {
  images: LotCarouselImage[];
  /** Stand above a picture that fills the screen. */
  title?: string;
  subtitle?: string;
  isWithdrawn?: boolean;
  brightcoveVideoId?: string;
  pageAnimation?: PageAnimation;
  onPageChange: () => void;
  style?: StyleProp<ViewStyle>;
};

/** A lot's pictures, to be leafed through and enlarged, over the way to its film. */
export const LotCarousel = ({ images, title, subtitle, ...props }: LotCarouselProps) => (
  <Animated.View style={[styles.area, props.style, entranceOf(props.pageAnimation)]}>
    {images.length === 0 ? (
      <NoPicture />
    ) : (
      <Carousel onPageChange={props.onPageChange}>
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
);

const styles = StyleSheet.create({
  area: {
    width: '100%',
    height: isTablet ? 500 : 340,
    marginTop: 20,
    marginBottom: 10,
    backgroundColor: color.white,
  },
  slide: { height: '94%' },
  withdrawn: { opacity: 0.6 },
});

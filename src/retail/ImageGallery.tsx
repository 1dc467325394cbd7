import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { navigateToModal } from '@/navigation/commands';
import { BULLETS_HEIGHT, Carousel } from '@/ui/pictures/Carousel';
import { NoPicture } from '@/ui/pictures/NoPicture';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { Touchable } from '@/ui/Touchable';

/** Square on phones; on tablets the texts shall still begin in the first view. */
export function useSlideHeight(): number {
  const { width, height } = useWindowDimensions();
  return Math.min(width, height / 2);
}

/** The pictures of an item, to leaf through; a press shows them on the whole screen. */
export function ImageGallery({ images }: { images: string[] }) {
  const height = useSlideHeight() + BULLETS_HEIGHT;
  return (
    <View testID="ImageGallery" style={{ height }}>
      {images.length === 0 ? (
        <NoPicture />
      ) : (
        <Carousel bulletColors={{ ring: ColorPalette.grey60, current: ColorPalette.grey100 }}>
          {images.map((image, imageIndex) => (
            <Touchable
              key={`${imageIndex} ${image}`}
              accessibilityLabel={`${imageIndex + 1} / ${images.length}`}
              pressedStyle={null}
              style={styles.slide}
              onPress={() => void navigateToModal('ImageGalleryFullScreen', { images, imageIndex })}
            >
              {image ? <QuorlensImage imageUrl={image} /> : <NoPicture />}
            </Touchable>
          ))}
        </Carousel>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ slide: { flex: 1 } });

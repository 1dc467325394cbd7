import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GalleryFullScreenScreenTypes } from '@/analytics/enums';
import { viewedFullscreenImageScreenEvent } from '@/analytics/eventBuilders/screens';
import { trackEvent } from '@/analytics/tracker';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { dismissModal } from '@/navigation/commands';
import type { ScreenProps } from '@/navigation/screenArguments';
import { CloseCircleIcon } from '@/ui/icons';
import { Carousel } from '@/ui/pictures/Carousel';
import { QuorlensImage } from '@/ui/pictures/QuorlensImage';
import { Zoomable } from '@/ui/pictures/Zoomable';
import { SafeAreaContainer } from '@/ui/SafeAreaContainer';
import { Touchable } from '@/ui/Touchable';
import { ZIndex } from '@/ui/zIndex';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    ImageGalleryFullScreen: {
      images: string[];
      /** The one that is shown first. */
      imageIndex: number;
    };
  }
}

/** The pictures of an item on black, to leaf through and to look at closely. */
export function ImageGalleryFullScreen({
  images,
  imageIndex,
  componentId,
}: ScreenProps<'ImageGalleryFullScreen'>) {
  const [isEnlarged, setEnlarged] = useState(false);
  useEffect(
    () =>
      trackEvent(viewedFullscreenImageScreenEvent({ source: GalleryFullScreenScreenTypes.PDP })),
    [],
  );
  return (
    <SafeAreaContainer testID="ImageGalleryFullScreen" style={styles.screen}>
      <View style={styles.gallery}>
        <Carousel
          firstPage={imageIndex}
          isHeld={isEnlarged}
          bulletColors={{ ring: ColorPalette.grey60, current: ColorPalette.white }}
        >
          {images.map((image, index) => (
            <View key={`${index} ${image}`} style={styles.page}>
              {image ? (
                <Zoomable onEnlarge={setEnlarged}>
                  <QuorlensImage
                    keepsDetail
                    imageUrl={image}
                    accessibilityLabel={`${index + 1} / ${images.length}`}
                  />
                </Zoomable>
              ) : null}
            </View>
          ))}
        </Carousel>
      </View>
      <CloseButton onPress={() => void dismissModal(componentId)} />
    </SafeAreaContainer>
  );
}

/** Reaches far beyond its icon, so that it is found without looking. */
const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <Touchable
    testID="CloseButton"
    accessibilityLabel={StringConstants.close()}
    style={styles.close}
    onPress={onPress}
  >
    <CloseCircleIcon />
  </Touchable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ColorPalette.black },
  gallery: { flex: 1, paddingBottom: 16 },
  page: { flex: 1 },
  close: {
    position: 'absolute',
    top: 66,
    left: 25,
    zIndex: ZIndex.Modal,
    width: 120,
    height: 120,
    borderRadius: 60,
  },
});

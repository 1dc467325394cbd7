import { memo, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isAndroid } from '@/core/devices';
import { normalisedSource } from '@/core/utilities';
import { useAnimatedNumber, useNativeDriver } from '../layers/motion';
import { PlaceholderContainer } from '../loading/PlaceholderContainer';
import { QuorlensImagePlaceholder } from '../loading/skeletons';
import { color } from '../theme';
import { CachedImage } from './CachedImage';
import type { CachedImageProps, ResizeMode } from './CachedImage';
import { useFailedPicture } from './useFailedPicture';

type QuorlensImageProps = Pick<CachedImageProps, 'keepsDetail'> & {
  imageUrl?: string;
  /** A small picture that is shown until the image has loaded. */
  thumbnailUrl?: string;
  resizeMode?: ResizeMode;
  width?: number;
  height?: number;
  accessibilityLabel?: string;
  onLoadEnd?: () => void;
  onError?: () => void;
};

/** A picture that never leaves a hole: a shimmer while it loads, a grey box when it fails. */
export const QuorlensImage = memo(function QuorlensImage(props: QuorlensImageProps) {
  // Other addresses begin anew: a failure of the last picture says nothing about the next.
  return <Picture key={`${props.imageUrl} ${props.thumbnailUrl}`} {...props} />;
});

function Picture(props: QuorlensImageProps) {
  const { imageUrl, thumbnailUrl, resizeMode = 'contain', accessibilityLabel } = props;
  const [showThumbnail, setShowThumbnail] = useState(true);
  const [hasLoaded, setLoaded] = useState(false);
  const [hasFailed, fail] = useFailedPicture(imageUrl);
  const thumbnailOpacity = useAnimatedNumber(1);
  const box = { width: props.width ?? '100%', height: props.height ?? '100%' } as const;

  if (hasFailed) return <View style={[box, { backgroundColor: color.placeholderGray }]} />;

  const loadEnded = () => {
    setLoaded(true);
    props.onLoadEnd?.();
  };
  const fadeThumbnail = () =>
    Animated.timing(thumbnailOpacity, {
      toValue: 0,
      duration: isAndroid ? 600 : 250,
      useNativeDriver,
    }).start(() => setShowThumbnail(false));
  const source = normalisedSource(imageUrl ? { uri: imageUrl } : undefined);

  return (
    <View style={box}>
      <PlaceholderContainer
        loading={!hasLoaded}
        placeholder={<QuorlensImagePlaceholder />}
        // Android loads no picture that has no height.
        needsHeight
      >
        {source && (
          <CachedImage
            uri={source.uri}
            resizeMode={resizeMode}
            fallback={isAndroid && resizeMode === 'cover'}
            keepsDetail={props.keepsDetail}
            accessibilityLabel={accessibilityLabel}
            style={StyleSheet.absoluteFill}
            onLoad={() => {
              if (thumbnailUrl) fadeThumbnail();
              loadEnded();
            }}
            onError={() => {
              fail();
              props.onError?.();
              loadEnded();
            }}
          />
        )}
        {showThumbnail && thumbnailUrl ? (
          <Animated.View style={[StyleSheet.absoluteFill, { opacity: thumbnailOpacity }]}>
            <CachedImage
              uri={thumbnailUrl}
              resizeMode={resizeMode}
              accessibilityLabel={accessibilityLabel}
              style={StyleSheet.absoluteFill}
              onLoad={loadEnded}
              onError={() => {
                // Without it the shimmer stays until the image itself is there.
                setShowThumbnail(false);
                props.onLoadEnd?.();
              }}
            />
          </Animated.View>
        ) : null}
      </PlaceholderContainer>
    </View>
  );
}

import { Image } from 'expo-image';
import type { ImageContentFit } from 'expo-image';
import { Image as PlainImage, StyleSheet } from 'react-native';
import type { ImageStyle, StyleProp } from 'react-native';
import { useFailedPicture } from './useFailedPicture';

export type ResizeMode = 'cover' | 'contain' | 'stretch' | 'center' | 'repeat';

const fits: Record<Exclude<ResizeMode, 'repeat'>, ImageContentFit> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
};

export type CachedImageProps = {
  uri: string;
  resizeMode?: ResizeMode;
  priority?: 'low' | 'normal' | 'high';
  /** Draws with the toolkit's own image view, in the same layout. */
  fallback?: boolean;
  /** It can be enlarged: phones would else keep no more of it than its place has points. */
  keepsDetail?: boolean;
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
  testID?: string;
  onLoad?: () => void;
  onError?: () => void;
};

/** A picture from the network, kept on the device for the next time. */
export function CachedImage({
  uri,
  resizeMode = 'cover',
  priority,
  fallback,
  keepsDetail = false,
  onError,
  style,
  ...props
}: CachedImageProps) {
  const [hasFailed, fail] = useFailedPicture(uri);
  const shared = {
    ...props,
    style: [styles.frame, style],
    source: hasFailed ? undefined : { uri },
    onError: () => {
      fail();
      onError?.();
    },
  };
  return fallback || resizeMode === 'repeat' ? (
    <PlainImage {...shared} resizeMode={resizeMode} />
  ) : (
    <Image
      {...shared}
      // In a row that is used again, the picture of another lot would stay until the next has come.
      recyclingKey={uri}
      contentFit={fits[resizeMode]}
      priority={priority}
      allowDownscaling={!keepsDetail}
    />
  );
}

// A picture from the network has no size of its own: without one it is neither loaded nor seen.
const styles = StyleSheet.create({ frame: { width: '100%', height: '100%' } });

import { Image, StyleSheet } from 'react-native';
import type { CachedImageProps, ResizeMode } from './CachedImage';
import { useFailedPicture } from './useFailedPicture';

const fits: Record<Exclude<ResizeMode, 'repeat'>, 'cover' | 'contain' | 'fill' | 'scale-down'> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
};

/** The browser's own image: lists that scroll fast have no time for more. */
export function CachedImage({
  uri,
  resizeMode = 'cover',
  priority = 'normal',
  accessibilityLabel = '',
  onLoad,
  onError,
  style,
  testID,
}: CachedImageProps) {
  const [hasFailed, fail] = useFailedPicture(uri);
  if (resizeMode === 'repeat')
    return (
      <Image
        {...{ style, testID, accessibilityLabel }}
        source={{ uri }}
        resizeMode="repeat"
        onLoad={onLoad}
      />
    );
  const look = { ...frame, objectFit: fits[resizeMode], ...(StyleSheet.flatten(style) as object) };
  // An empty place is better than the browser's sign of a broken picture.
  if (hasFailed) return <div data-testid={testID} style={look} />;
  return (
    <img
      // In a row that is used again, the picture of another lot would stay until the next has come.
      key={uri}
      src={uri}
      alt={accessibilityLabel}
      data-testid={testID}
      decoding="async"
      draggable={false}
      fetchPriority={priority === 'normal' ? 'auto' : priority}
      onLoad={onLoad}
      onError={() => {
        fail();
        onError?.();
      }}
      style={look}
    />
  );
}

const frame = { width: '100%', height: '100%', flexShrink: 0 } as const;

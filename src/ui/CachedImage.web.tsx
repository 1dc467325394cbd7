import { Image, StyleSheet } from 'react-native';
import type { CachedImageProps, ResizeMode } from './CachedImage';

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
  if (resizeMode === 'repeat')
    return (
      <Image
        {...{ style, testID, accessibilityLabel }}
        source={{ uri }}
        resizeMode="repeat"
        onLoad={onLoad}
      />
    );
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
      onError={onError}
      style={{ ...frame, objectFit: fits[resizeMode], ...(StyleSheet.flatten(style) as object) }}
    />
  );
}

const frame = { width: '100%', height: '100%', flexShrink: 0 } as const;

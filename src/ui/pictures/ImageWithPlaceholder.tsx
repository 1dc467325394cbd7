import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { CachedImage } from './CachedImage';
import { useFailedPicture } from './useFailedPicture';

type ImageWithPlaceholderProps = {
  imageURI?: string;
  /** Shown when the image is missing or fails. */
  alternativeImageURI?: string;
  placeholder?: ReactElement;
  style?: StyleProp<ViewStyle>;
  /** Drawn over the image. */
  children?: ReactNode;
  testID?: string;
  isAndroidOptimized?: boolean;
};

export function ImageWithPlaceholder(props: ImageWithPlaceholderProps) {
  const { imageURI, alternativeImageURI, placeholder, style, children } = props;
  const [hasFailed, fail] = useFailedPicture(imageURI);
  const hasImage = Boolean(imageURI) && !hasFailed;
  const uri = hasImage ? imageURI : alternativeImageURI;
  if (uri)
    return (
      <View style={[styles.frame, style]}>
        <CachedImage
          key={uri}
          uri={uri}
          priority="high"
          fallback={props.isAndroidOptimized}
          testID={props.testID}
          style={StyleSheet.absoluteFill as StyleProp<ImageStyle>}
          onError={hasImage ? fail : undefined}
        />
        {children}
      </View>
    );
  if (placeholder) return placeholder;
  return (
    <View testID="ImageWithPlaceholder" style={[styles.empty, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // Seen until the image has come.
  frame: { overflow: 'hidden', backgroundColor: ColorPalette.grey20 },
  empty: { backgroundColor: ColorPalette.grey50 },
});

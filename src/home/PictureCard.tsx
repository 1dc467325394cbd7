import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { ImageWithPlaceholder } from '@/ui/pictures/ImageWithPlaceholder';
import { face, fontFamily } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular14, HeadlineMedium16 } from '@/ui/typography';

type PictureCardProps = {
  image?: string;
  /** Shown when the image is missing or fails. */
  alternativeImage?: string;
  title?: string;
  subtitle?: string;
  onPress: () => void;
  testID: string;
  /** Drawn over the picture. */
  children?: ReactNode;
};

/** A square picture with up to two texts below it, as the rows of home show most things. */
export const PictureCard = ({ title, subtitle, ...props }: PictureCardProps) => (
  <Touchable testID={props.testID} onPress={props.onPress} style={styles.card}>
    <ImageWithPlaceholder
      imageURI={props.image}
      alternativeImageURI={props.alternativeImage}
      style={styles.picture}
    >
      {props.children}
    </ImageWithPlaceholder>
    {title && subtitle ? (
      <HeadlineMedium16 numberOfLines={2} style={styles.title}>
        {title}
      </HeadlineMedium16>
    ) : null}
    {title || subtitle ? (
      <BodyRegular14 numberOfLines={2} style={styles.subtitle}>
        {subtitle || title}
      </BodyRegular14>
    ) : null}
  </Touchable>
);

export const pictureCardSize = 205;

const styles = StyleSheet.create({
  card: { width: pictureCardSize },
  picture: {
    width: pictureCardSize,
    height: pictureCardSize,
    borderRadius: 10,
    marginBottom: 16,
    backgroundColor: ColorPalette.grey20,
  },
  title: {
    ...face(fontFamily.bentonSansBold),
    color: ColorPalette.black,
    marginBottom: 8,
  },
  subtitle: { fontSize: 13, lineHeight: 15, color: ColorPalette.grey80 },
});

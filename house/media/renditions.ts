import { pictureUrl } from '../addresses';
import type { Asset } from './pictures';
import { extentOf } from './service';

/** Sizes as the two APIs name them. */
const names = {
  ExtraSmall: 'extra_small',
  Small: 'small',
  Medium: 'medium',
  Large: 'large',
  ExtraLarge: 'extra_large',
  Original: 'original',
} as const;

type ImageSize = keyof typeof names;

/** The views of a picture, each in the sizes asked for, as both APIs answer them. */
export function imagesOf(
  origin: string,
  asset: Asset,
  pictureId: string,
  views = 1,
  wanted: readonly string[] = Object.keys(names),
) {
  return Array.from({ length: views }, (_, index) => {
    const id = index ? `${pictureId}~${index + 1}` : pictureId;
    return {
      renditions: (Object.keys(names) as ImageSize[])
        .filter((size) => wanted.includes(size))
        .map((imageSize) => ({
          imageSize,
          ...extentOf(asset, names[imageSize]),
          url: pictureUrl(origin, asset, id, names[imageSize]),
        })),
    };
  });
}

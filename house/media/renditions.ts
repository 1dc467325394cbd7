import { pictureUrl } from '../addresses';
import { ratios } from './pictures';
import { sizes } from './service';

/** Sizes as the two APIs name them. */
const names = {
  ExtraSmall: 'extra_small',
  Small: 'small',
  Medium: 'medium',
  Large: 'large',
  ExtraLarge: 'extra_large',
  Original: 'original',
} as const;

export type ImageSize = keyof typeof names;

/** The views of a picture, each in the sizes asked for, as both APIs answer them. */
export function imagesOf(
  origin: string,
  asset: string,
  pictureId: string,
  views = 1,
  wanted: readonly string[] = Object.keys(names),
) {
  return Array.from({ length: views }, (_, index) => {
    const id = index ? `${pictureId}~${index + 1}` : pictureId;
    return {
      renditions: (Object.keys(names) as ImageSize[])
        .filter((size) => wanted.includes(size))
        .map((imageSize) => {
          const width = sizes[names[imageSize]];
          return {
            imageSize,
            width,
            height: Math.round(width * (ratios[asset] ?? 1)),
            url: pictureUrl(origin, asset, id, names[imageSize]),
          };
        }),
    };
  });
}

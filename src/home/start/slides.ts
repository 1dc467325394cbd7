import type { ImageSourcePropType } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { ImageAssets } from '@/ui/images';
import { loadPhoto } from './FullPhoto';

export type Slide = {
  id: string;
  headline: () => string;
  tagline: () => string;
  image: ImageSourcePropType;
  wideImage: ImageSourcePropType;
};

export const slides: readonly Slide[] = [
  {
    id: '1',
    headline: StringConstants.boomerangFirstSlideHeadline,
    tagline: StringConstants.boomerangFirstSlideTagline,
    image: ImageAssets.boomerangPage1Image,
    wideImage: ImageAssets.boomerangPage1Wide,
  },
  {
    id: '2',
    headline: StringConstants.boomerangSecondSlideHeadline,
    tagline: StringConstants.boomerangSecondSlideTagline,
    image: ImageAssets.boomerangPage2Image,
    wideImage: ImageAssets.boomerangPage2Wide,
  },
  {
    id: '3',
    headline: StringConstants.boomerangThirdSlideHeadline,
    tagline: StringConstants.boomerangThirdSlideTagline,
    image: ImageAssets.boomerangPage3Image,
    wideImage: ImageAssets.boomerangPage3Wide,
  },
];

/** Until the intro has faded in, nothing that can wait takes the line and the processor from it. */
export const fadeTime = 300;

export const loadFirstPhoto = () => loadPhoto(slides[0]!.image, slides[0]!.wideImage);

import { isAndroid, isTablet } from './devices';
import type { ValueOf } from './enumeration';
import * as AppEnvironment from './settings/environment';
import { FEED_TYPE, TOPIC_TYPES } from './vocabulary/topicTypes';

export const ASSET_TYPE = {
  LOT: 'lot',
  AUCTION: 'auction',
  RETAIL_ITEM: 'item',
  DEPARTMENT: 'department',
  CREATOR: 'creator',
  OBJECT_TYPE: 'itemtype',
} as const;
type AssetType = ValueOf<typeof ASSET_TYPE>;

export const IMAGE_SIZE = {
  EXTRA_SMALL: 'extra_small',
  SMALL: 'small',
  MEDIUM: 'medium',
  LARGE: 'large',
  EXTRA_LARGE: 'extra_large',
} as const;
type ImageSizeName = ValueOf<typeof IMAGE_SIZE>;

export const IMAGE_TYPE = { FEATURED: 'featured', PRIMARY: 'primary', OTHER: '*' } as const;
type ImageType = ValueOf<typeof IMAGE_TYPE>;

export const getImageUrl = (
  assetType: AssetType,
  id: string,
  size: ImageSizeName = IMAGE_SIZE.MEDIUM,
  imageType: ImageType = IMAGE_TYPE.OTHER,
): string => `${AppEnvironment.getImageBaseUrl()}dam/image/${assetType}/${id}/${imageType}/${size}`;

const publisherAssets = new Map<string, AssetType>([
  [FEED_TYPE.CREATOR, ASSET_TYPE.CREATOR],
  [FEED_TYPE.DEPARTMENT, ASSET_TYPE.DEPARTMENT],
  [FEED_TYPE.OBJECT_TYPE, ASSET_TYPE.OBJECT_TYPE],
]);

export function getFeedPublisherImage(feedType: string, id: string): string | undefined {
  const assetType = publisherAssets.get(feedType);
  return assetType && getImageUrl(assetType, id, IMAGE_SIZE.EXTRA_SMALL);
}

const topicAssets = new Map<string, AssetType>([
  [TOPIC_TYPES.OBJECT_TYPE, ASSET_TYPE.OBJECT_TYPE],
  [TOPIC_TYPES.CREATOR, ASSET_TYPE.CREATOR],
]);

export const getAssetType = (topicType: string): AssetType =>
  topicAssets.get(topicType) ?? ASSET_TYPE.DEPARTMENT;

/** For a window of this size. */
export function getHeroImageHeight(width: number, height: number): number {
  if (width > height) return height * 0.75;
  if (isTablet) return height * 0.65;
  return width * (isAndroid ? 1.441666666667 : 1.44);
}

/** Which rendition of a hero image suits the device. */
export const getHeroImageIndex = (): 0 | 1 | 2 => (isTablet ? 2 : isAndroid ? 1 : 0);

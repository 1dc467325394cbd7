import type { RetailItem } from '@/api/retailItem';
import { ConsignmentPropertyType, type ImageSize } from '@/core/vocabulary/apiEnums';
import { StringConstants } from '@/localisation/stringConstants';
import { formatAmount } from '@/utils';
import type { ObjectMetadata } from './metadata';

/** What the head of a product page says of an item. */

type ConstructionFacts = Partial<
  Record<
    'circa' | 'centuryPrefix' | 'century' | 'constructionYearStart' | 'constructionYearEnd',
    ObjectMetadata
  >
>;

export function getConstructionDate(facts: ConstructionFacts): string | undefined {
  const century = facts.century?.value?.stringValue;
  const start = facts.constructionYearStart?.value?.integerValue;
  const end = facts.constructionYearEnd?.value?.integerValue;
  const parts = [
    facts.circa?.value?.boolValue && StringConstants.circa(),
    facts.centuryPrefix?.value?.stringValue,
    century && `${century} ${StringConstants.century()}`,
    start,
    start && end && '-',
    end,
  ];
  return parts.filter(Boolean).join(' ') || undefined;
}

export function getHeadline(
  attribution: string | undefined,
  creators: RetailItem['creators'] = [],
): string | undefined {
  const names = creators.flatMap(({ displayName }) => displayName || []).join(', ');
  return [attribution, names].filter(Boolean).join(' ') || undefined;
}

export const getPrice = (currency?: string, listPrice?: number): string =>
  currency && listPrice
    ? `${formatAmount(listPrice)} ${currency}`
    : StringConstants.priceUponRequest();

export const isRetailItemPrivateSale = (propertyType?: string): boolean =>
  propertyType === ConsignmentPropertyType.PrivateSaleExhibition;

/** One address for each picture, in their order: an empty one where it lacks this size. */
export const getMediaURLsBySize = (size: ImageSize, media: RetailItem['media']): string[] =>
  (media?.images ?? []).map(
    ({ renditions }) => renditions.find(({ imageSize }) => imageSize === size)?.url ?? '',
  );

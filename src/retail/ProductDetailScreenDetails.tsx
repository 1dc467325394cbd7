/*
 * Lists the details of an item by looking up the row layout for its kind and drawing each row in
 * turn. Dimension rows go to Dimensions, and the others become title and value through
 * getDetailItemData. Only the first object of the item is read.
 */
import type { RetailItem } from '@/api/retailItem';
import { StringConstants } from '@/localisation/stringConstants';
import { HeadlineMedium16 } from '@/ui/typography';
import { DetailItem } from './DetailItem';
import { AttributeType, getPDPType, objectTypeToConfig } from './detailLayouts';
import { getDetailItemData } from './detailRows';
import { Dimensions } from './Dimensions';
import { isRetailItemPrivateSale } from './itemFacts';
import type { ObjectMetadata } from './metadata';

type Props = { retailItem: RetailItem; metadata?: ObjectMetadata[] };

/** All that is known of an item, in the order that suits its kind. */
export function ProductDetailScreenDetails({ retailItem, metadata }: Props) {
  const isPrivateSale = isRetailItemPrivateSale(retailItem.propertyType);
  const { objectTypeName = '', dimensionMetadata } = retailItem.objects?.[0] ?? {};
  // Kinds without a layout give no rows, which leaves the heading and, outside private sales, the
  // SKU. The attribute of a row serves as its React key, so it must occur only once within a
  // layout.
  const rows = objectTypeToConfig(getPDPType(objectTypeName, isPrivateSale)) ?? [];
  return (
    <>
      <HeadlineMedium16 role="heading">{StringConstants.details()}</HeadlineMedium16>
      {rows.map((row) =>
        row.type !== AttributeType.DIMENSION ? (
          <DetailItem
            key={row.attribute}
            {...getDetailItemData(retailItem, row, isPrivateSale, metadata)}
          />
        ) : metadata && dimensionMetadata?.length ? (
          <Dimensions
            key={row.attribute}
            dimensions={dimensionMetadata}
            metadata={metadata}
            customDimensionAttributes={row.dimensionAttributes}
          />
        ) : null,
      )}
      {!isPrivateSale && <DetailItem title="SKU" content={retailItem.sku} />}
    </>
  );
}

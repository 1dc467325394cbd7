import type { RetailItem } from '@/api/retailItem';
import { AttributeType, type PDPAttributeConfig } from './detailLayouts';
import { extractMetadataByKey, metadataText, type ObjectMetadata } from './metadata';

/** Attributes that the house writes in HTML. */
const htmlAttributes = new Set([
  'description',
  'Dimension text',
  'Signature Details',
  'provenance',
  'exhibition',
  'literature',
]);

function valueOf(
  item: RetailItem,
  row: PDPAttributeConfig,
  metadata?: ObjectMetadata[],
): string | undefined {
  switch (row.type) {
    case AttributeType.PRIMARY:
      return item[row.attribute];
    case AttributeType.OBJECTPRIMARY:
      return item.objects?.[0]?.[row.attribute];
    case AttributeType.METADATA: {
      const entry = extractMetadataByKey(row.attribute, metadata);
      return entry && metadataText(entry);
    }
    default:
      return undefined;
  }
}

export type DetailItemData = { title: string; content?: string; htmlContent?: string };

/** The title of a row and its value, as plain text or as HTML. */
export function getDetailItemData(
  item: RetailItem,
  row: PDPAttributeConfig,
  isPrivateSale: boolean,
  metadata?: ObjectMetadata[],
): DetailItemData {
  const title = row.label || row.attribute;
  const value = valueOf(item, row, metadata);
  if (!htmlAttributes.has(row.attribute)) return { title, content: value };
  // What was written about an object in private sale is for those who enquire.
  const isWithheld = isPrivateSale && row.type !== AttributeType.METADATA;
  return { title, htmlContent: isWithheld ? undefined : value || undefined };
}

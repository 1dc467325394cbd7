import { ImageSize } from '@/core/vocabulary/apiEnums';
import {
  boolean,
  envelope,
  from,
  integer,
  list,
  number,
  open,
  optional,
  query,
  text,
  union,
  type DataOf,
} from './codec';

const words = optional(text);
const flag = optional(boolean);
const country = { englishShortNameReadingOrder: words };

const object = envelope({
  objectTypeName: words,
  dimensionMetadata: optional(
    list(envelope({ description: words, value: optional(number), key: text, unit: words })),
  ),
  provenance: words,
  exhibition: words,
  literature: words,
  metadata: optional(
    list(
      envelope({
        key: text,
        value: optional(
          union({
            ObjectMetadataStringValue: { stringValue: words },
            ObjectMetadataStringValues: { stringValues: optional(list(text)) },
            ObjectMetadataIntegerValue: { integerValue: optional(integer) },
            ObjectMetadataBooleanValue: { boolValue: flag },
            ObjectMetadataFloatValue: { floatValue: optional(number) },
          }),
        ),
      }),
    ),
  ),
});

const retailItem = envelope({
  retailItemId: text,
  attribution: words,
  catalogueNote: words,
  condition: optional(envelope({ overall: words, notes: words })),
  config: optional(envelope({ buyNowEnabled: flag, enquireEnabled: flag })),
  creators: optional(list(envelope({ displayName: words }))),
  description: words,
  guaranteeLine: words,
  isAvailable: flag,
  isSaved: flag,
  media: optional(
    envelope({
      images: optional(
        list(
          envelope({
            title: words,
            renditions: list(
              envelope({
                url: text,
                width: optional(number),
                height: optional(number),
                imageSize: open(ImageSize),
              }),
            ),
          }),
        ),
      ),
    }),
  ),
  objects: optional(list(object)),
  pricing: optional(envelope({ currency: words, listPrice: optional(number) })),
  propertyType: words,
  shipping: optional(
    envelope({
      availableShippingDestinations: optional(list(envelope(country))),
      hasFreeShipping: flag,
      originAddress: optional(
        envelope({ city: words, countryISO: optional(envelope(country)), state: words }),
      ),
      shipsInternationally: flag,
    }),
  ),
  sku: words,
  slug: words,
  title: words,
});

/** A thing that the house's shop offers. */
export type RetailItem = DataOf<typeof retailItem>;
export type RetailObject = DataOf<typeof object>;

/** Everything that a page tells of an item of the shop; asked of the client API. */
export const RetailItemQuery = query(
  'RetailItem',
  { id: 'String!' },
  { retailItem: from('retailItem(id: $id)', optional(retailItem)) },
);

import { imagesOf } from '../../media/renditions';
import type { RetailItem } from '../../store/types';
import type { Context, Resolvers } from '../endpoint';
import { creatorsOf, isSaved, nodeId, retailCard, type RetailCard } from './cards';

type Fact = string | string[] | number | boolean;

/** A fact names its kind by the type that carries it. */
function factValue(value: Fact) {
  if (Array.isArray(value))
    return { __typename: 'ObjectMetadataStringValues', stringValues: value };
  if (typeof value === 'string')
    return { __typename: 'ObjectMetadataStringValue', stringValue: value };
  if (typeof value === 'boolean')
    return { __typename: 'ObjectMetadataBooleanValue', boolValue: value };
  return Number.isInteger(value)
    ? { __typename: 'ObjectMetadataIntegerValue', integerValue: value }
    : { __typename: 'ObjectMetadataFloatValue', floatValue: value };
}

const country = (name: string) => ({ englishShortNameReadingOrder: name });

const objectsOf = ({ object }: RetailItem) =>
  object
    ? [
        {
          ...object,
          objectTypeName: object.typeName,
          dimensionMetadata: Object.entries(object.dimensions).map(([key, size]) => {
            const [value, unit] = typeof size === 'number' ? [size, 'cm'] : size;
            return { key, value, unit };
          }),
          metadata: Object.entries(object.facts).map(([key, value]) => ({
            key,
            value: factValue(value),
          })),
        },
      ]
    : [];

const read =
  <Value>(field: (item: RetailItem) => Value) =>
  ({ item }: RetailCard) =>
    field(item);

/** The shop. */
export const retailResolvers: Resolvers = {
  Query: {
    retailItem: (_: unknown, { id }: { id: string }, { house }: Context) => {
      const item = house.store.retailItems.get(id);
      return item && retailCard(item);
    },
  },
  RetailItem: {
    id: read(({ id }) => nodeId('RetailItem', id)),
    retailItemId: read(({ id }) => id),
    ...Object.fromEntries(
      (
        [
          'slug',
          'sku',
          'title',
          'attribution',
          'description',
          'catalogueNote',
          'guaranteeLine',
          'condition',
          'isAvailable',
        ] as const
      ).map((name) => [name, read((item) => item[name])]),
    ),
    creators: read(({ creators }) => creatorsOf(creators)),
    config: read(({ buyNow, enquire }) => ({ buyNowEnabled: buyNow, enquireEnabled: enquire })),
    isSaved: ({ item }: RetailCard, _: unknown, { viewer }) =>
      isSaved(viewer, 'RetailItem', item.id),
    media: ({ item }: RetailCard, { imageSizes }: { imageSizes?: string[] }, { origin }) => ({
      images: imagesOf(origin, 'item', item.imageId, item.imageCount, imageSizes),
    }),
    objects: read(objectsOf),
    pricing: read(({ currency, price }) => ({ currency, listPrice: price || undefined })),
    propertyType: read(({ isPrivateSale }) =>
      isPrivateSale ? 'PrivateSaleExhibition' : 'Marketplace',
    ),
    shipping: read(({ shipping }) => ({
      availableShippingDestinations: shipping.destinations?.map(country),
      hasFreeShipping: shipping.isFree,
      shipsInternationally: shipping.isInternational,
      originAddress: {
        city: shipping.from.city,
        state: shipping.from.state,
        countryISO: country(shipping.from.country),
      },
    })),
  },
};

/*
 * Checks the pure helpers that turn raw item data into the texts of the product page: metadata
 * lookup, date, headline, price, pictures, detail rows and measures. The detail rows are tested
 * along the path the page takes, from the kind of object to its layout and on to titles and
 * values, with one shared item and set of metadata.
 */
import type { RetailItem } from '@/api/retailItem';
import { getPDPType, objectTypeToConfig } from './detailLayouts';
import { getDetailItemData } from './detailRows';
import { getConstructionDate, getHeadline, getMediaURLsBySize, getPrice } from './itemFacts';
import { dimensionText, extractDimensionMetadataByKeys } from './measures';
import { extractMetadataByKeys, type ObjectMetadata } from './metadata';

const fact = (key: string, value: ObjectMetadata['value']): ObjectMetadata => ({ key, value });

test('zero, false and empty texts are no facts, an empty list is one', () => {
  // 'Start' occurs twice on purpose: the entry with 0 must be passed over and the search must go
  // on to 1964.
  const metadata = [
    fact('Circa', { boolValue: false }),
    fact('Start', { integerValue: 0 }),
    fact('Start', { integerValue: 1964 }),
    fact('Materials', { stringValues: [] }),
    fact('Model', { stringValue: '' }),
  ];
  // Results keep the order of the keys, with undefined for a key that has no usable entry.
  const found = extractMetadataByKeys(['Circa', 'Start', 'Materials', 'Model'], metadata);
  expect(found).toEqual([undefined, metadata[2], metadata[3], undefined]);
});

test('when an object was made, as exactly as that is known', () => {
  const year = (integerValue: number) => fact('', { integerValue });
  const century = fact('', { stringValue: '19th' });
  const circa = fact('', { boolValue: true });
  const [constructionYearStart, constructionYearEnd] = [year(1890), year(1895)];
  expect(getConstructionDate({ circa, constructionYearStart, constructionYearEnd })).toBe(
    'Circa 1890 - 1895',
  );
  // An end without a start is shown as a single year, with no dash.
  expect(getConstructionDate({ constructionYearEnd })).toBe('1895');
  expect(getConstructionDate({ century, centuryPrefix: fact('', { stringValue: 'Late' }) })).toBe(
    'Late 19th Century',
  );
  expect(getConstructionDate({})).toBeUndefined();
});

test('headline, price and pictures of an item that lacks some of them', () => {
  const creators = [{ displayName: 'Orvane' }, {}, { displayName: 'Halmgren' }];
  // The creator without a name is skipped and leaves no empty place between the commas.
  expect(getHeadline('Workshop of', creators)).toBe('Workshop of Orvane, Halmgren');
  expect(getHeadline('', [])).toBeUndefined();
  expect(getPrice('USD', 18_500)).toBe('18,500 USD');
  // A price of 0 is treated as no price at all.
  expect(getPrice('USD', 0)).toBe('Price Upon Request');
  const large = { url: 'http://house/2', imageSize: 'Large' } as const;
  const images = [{ renditions: [] }, { renditions: [large] }];
  // A picture that lacks the size keeps its place as an empty string, so positions still match the
  // list of images.
  expect(getMediaURLsBySize('Large', { images })).toEqual(['', large.url]);
});

const item: RetailItem = {
  retailItemId: '1',
  description: '<p>Oil</p>',
  catalogueNote: 'One of four',
  objects: [{ provenance: 'A lady', literature: '' }],
};
/**
 * One entry for each form a value can take here: a text, a list that is joined with commas, and a
 * boolean that is written out.
 */
const metadata = [
  fact('Signature Details', { stringValue: 'signed' }),
  fact('Publisher', { stringValues: ['One', 'Two'] }),
  fact('Materials', { boolValue: true }),
];

/** The rows that are drawn for an item of this kind. */
const rowsOf = (kind: string, isPrivateSale = false) =>
  (objectTypeToConfig(getPDPType(kind, isPrivateSale)) ?? [])
    .map((row) => getDetailItemData(item, row, isPrivateSale, metadata))
    .filter(({ content, htmlContent }) => content || htmlContent);

test('each kind of object has its own rows, and a private sale keeps its texts to itself', () => {
  // Exhibition is missing and literature is empty, so neither is drawn. The signature comes from
  // metadata but is still HTML, because its attribute is among the HTML ones.
  expect(rowsOf('Painting')).toEqual([
    { title: 'Description', htmlContent: '<p>Oil</p>' },
    { title: 'Signature', htmlContent: 'signed' },
    { title: 'Provenance', htmlContent: 'A lady' },
    { title: 'Publisher', content: 'One, Two' },
  ]);
  const note = { title: 'Catalogue Note', content: 'One of four' };
  // The provenance is withheld here, while the catalogue note is plain text and stays.
  expect(rowsOf('Painting', true)).toEqual([note]);
  expect(rowsOf('Rug', true)).toEqual([note, { title: 'Materials', content: 'true' }]);
  // Sneakers have no private layout and use their ordinary one, yet the description is still
  // withheld.
  expect(rowsOf('Sneakers', true)).toEqual([{ title: 'Materials', content: 'true' }]);
  expect(rowsOf('Meteorite')).toEqual([]);
});

test('measures stand in the order of their kind, those without a place there last', () => {
  // The second argument of map is the index, so the values are Width 0, Weight 1, Height 2 and
  // Height 3.
  const sizes = ['Width', 'Weight', 'Height', 'Height'].map((key, value) => ({ key, value }));
  const order = (showAll: boolean) =>
    extractDimensionMetadataByKeys(['Height', 'Depth', 'Width'], sizes, showAll).map(
      ({ value }) => value,
    );
  // Both heights come first, Depth has no entry, then Width follows, and Weight, which is not
  // among the keys, comes last.
  expect(order(true)).toEqual([2, 3, 0, 1]);
  // Nothing but a name is no measure.
  expect(order(false)).toEqual([2]);
});

// Lengths are given in inches and centimetres with two decimals, at 2.54 cm to the inch: 100 mm is
// 10 cm, and 10 / 2.54 gives 3.94. A unit that is no length, or none at all, leaves the number as
// it is.
test.each([
  [10, 'in', '10.00 inches / 25.40 cm'],
  [30, 'cm', '11.81 inches / 30.00 cm'],
  [100, 'mm', '3.94 inches / 10.00 cm'],
  [2, 'feet', '24.00 inches / 60.96 cm'],
  [3, 'kg', '3 kg'],
  [3, undefined, '3'],
])('%p %s reads "%s"', (value, unit, text) => {
  expect(dimensionText({ key: 'Size', value, unit })).toBe(`Size: ${text}`);
});

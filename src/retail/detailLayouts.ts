/** What a product page tells of an object, by the kind of object. The labels are not translated. */

/** Where the value of a row comes from. */
export const AttributeType = {
  METADATA: 0,
  /** A field of the item. */
  PRIMARY: 1,
  /** Has its place among the rows, but draws nothing. */
  CONDITION: 2,
  DIMENSION: 3,
  /** A field of the object. */
  OBJECTPRIMARY: 4,
} as const;
/**
 * The const assertion above keeps each number a literal type, which lets a check of row.type
 * narrow PDPAttributeConfig to the attributes allowed for it.
 */
const { METADATA, PRIMARY, CONDITION, DIMENSION, OBJECTPRIMARY } = AttributeType;

/** Without a label, the attribute itself is the title. */
export type PDPAttributeConfig = { label?: string } & (
  | { type: typeof METADATA | typeof CONDITION; attribute: string }
  | { type: typeof PRIMARY; attribute: 'description' | 'catalogueNote' }
  | { type: typeof OBJECTPRIMARY; attribute: 'provenance' | 'exhibition' | 'literature' }
  | { type: typeof DIMENSION; attribute: string; dimensionAttributes: string[] }
);

/**
 * The numbers start at 1 for a reason: objectTypeToConfig tests the layout for truth, so a layout
 * numbered 0 would be taken for none.
 */
export const PDPTypes = {
  FINEART: 1,
  SNEAKERS: 2,
  HANDBAG: 3,
  VARIOUS: 4,
  WATCH: 5,
  BOOK: 6,
  /** Private sales. */
  PEXSFINEART: 7,
  PEXSVARIOUS: 8,
} as const;
/**
 * The union of the numbers above. As the key type of layouts, it makes the compiler demand rows
 * for every layout that is added.
 */
type PDPType = (typeof PDPTypes)[keyof typeof PDPTypes];

/** Among the keys of a row: measures that have no key there are shown, too. */
export const showAll = 'Show All';

/**
 * The attribute is the metadata key by which the value is looked up, so its spelling must match
 * the data; the label changes only the title. 'Country' is looked up as such but shown as 'Country
 * of Origin'.
 */
const fact = (attribute: string, label?: string): PDPAttributeConfig => ({
  type: METADATA,
  attribute,
  label,
});
/**
 * The names are passed on in the order given here. The attribute is the same for every such row
 * and serves as its React key, so a layout can hold only one.
 */
const dimensions = (...dimensionAttributes: string[]): PDPAttributeConfig => ({
  type: DIMENSION,
  attribute: 'Dimensions',
  dimensionAttributes,
});
/**
 * Reads a field of the item itself. The description is treated as HTML by getDetailItemData, the
 * catalogue note as plain text.
 */
const ofItem = (attribute: 'description' | 'catalogueNote', label: string): PDPAttributeConfig => ({
  type: PRIMARY,
  attribute,
  label,
});
/**
 * Reads a field of the item's first object. All three count as HTML and are withheld in a private
 * sale.
 */
const ofObject = (
  attribute: 'provenance' | 'exhibition' | 'literature',
  label: string,
): PDPAttributeConfig => ({ type: OBJECTPRIMARY, attribute, label });

/**
 * These rows are single objects shared by several layouts, so changing one here changes it
 * wherever it is listed.
 */
const description = ofItem('description', 'Description');
const catalogueNote = ofItem('catalogueNote', 'Catalogue Note');
const provenance = ofObject('provenance', 'Provenance');
const exhibition = ofObject('exhibition', 'Exhibition');
const literature = ofObject('literature', 'Literature');
/**
 * valueOf finds no value for this type, so the row comes out with a title alone.
 */
const condition: PDPAttributeConfig = { type: CONDITION, attribute: 'condition' };

/**
 * Shared by the ordinary and the private layout for various objects. showAll is a marker, not the
 * name of a measure, and stands among the keys only to be recognised there.
 */
const furnishing = [
  condition,
  dimensions(
    showAll,
    'Height',
    'Width',
    'Depth',
    'Arm Height',
    'Seat Height',
    'Seat Depth',
    'Diameter',
  ),
  fact('Materials'),
  fact('Period - Specific', 'Period'),
  fact('Decorative Style'),
  fact('Country', 'Country of Origin'),
];

/**
 * The order of each list is the order on the page. In a private sale the HTML texts are withheld,
 * so of the four rows for private fine art only the catalogue note can carry text. A label of a
 * single space still counts as a label, since getDetailItemData falls back to the attribute only
 * when the label is empty or missing.
 */
const layouts: Record<PDPType, PDPAttributeConfig[]> = {
  [PDPTypes.FINEART]: [
    description,
    dimensions(
      'Height',
      'Width',
      'Depth',
      'Frame Height',
      'Frame Width',
      'Frame Depth',
      'Sight Height',
      'Sight Width',
      'Diameter',
    ),
    fact('Signature Details', 'Signature'),
    provenance,
    exhibition,
    literature,
    condition,
    fact('Publisher'),
    fact('Art Period - Specific', 'Art Period'),
    fact('Art Movement', 'Movement/Style'),
  ],
  [PDPTypes.PEXSFINEART]: [provenance, exhibition, literature, catalogueNote],
  [PDPTypes.SNEAKERS]: [
    description,
    fact('Sneaker Model', 'Model'),
    fact('Special Feature', 'Special Feature(s)'),
    fact('Sneaker Type', 'Type'),
    fact('Color', 'Color(s)'),
    fact('Materials'),
    condition,
  ],
  [PDPTypes.HANDBAG]: [
    description,
    condition,
    fact('Year'),
    dimensions(
      'Height',
      'Width',
      'Depth',
      'Handle Drop',
      'Shoulder Strap Drop Max',
      'Shoulder Strap Drop Min',
    ),
  ],
  [PDPTypes.VARIOUS]: [description, provenance, exhibition, literature, ...furnishing],
  [PDPTypes.PEXSVARIOUS]: [
    description,
    provenance,
    exhibition,
    literature,
    catalogueNote,
    ...furnishing,
  ],
  [PDPTypes.WATCH]: [
    description,
    condition,
    fact('Year'),
    fact('Reference Number'),
    fact('Watch Model', 'Model'),
    // Belongs to the model above, under an empty line.
    fact('Watch Model Notes', ' '),
    fact('Complication'),
    fact('Gender'),
    fact('Dial Color(s)'),
    fact('Dial Notes'),
    fact('Dial Numerals'),
    fact('Caliber'),
    fact('Movement Type'),
    fact('Movement Number'),
    fact('Case Material(s)'),
    fact('Case Number'),
    fact('Case Size (mm)'),
    fact('Case Back'),
    fact('Band Material'),
    fact('Dimension text', 'Dimension Notes'),
    fact('Clasp Type'),
    fact('Clasp Material(s)', 'Clasp Material(s) '),
    fact('Watch Signature', 'Signature'),
    fact('Box'),
    fact('Papers'),
  ],
  [PDPTypes.BOOK]: [
    description,
    provenance,
    literature,
    condition,
    dimensions('Height', 'Width', 'Depth'),
    fact('Book Special Feature', 'Feature(s)'),
    fact('Book Language', 'Language'),
    fact('Book Subject', 'Subject'),
  ],
};

/**
 * Passes undefined through, so the result of getPDPType can be handed over as it is; callers
 * supply an empty list.
 */
export const objectTypeToConfig = (layout?: PDPType): PDPAttributeConfig[] | undefined =>
  layout && layouts[layout];

/**
 * Each entry holds the names of object types, their layout and, where it differs, the layout for
 * private sales. Names are compared exactly, including case, and the first entry that has the name
 * wins.
 */
const objectTypes: [names: string[], layout: PDPType, ofPrivateSale?: PDPType][] = [
  [
    [
      'Painting',
      'Print',
      'Photograph',
      'Vintage Poster',
      'Sculpture',
      'Mixed Media',
      'Work on Paper',
    ],
    PDPTypes.FINEART,
    PDPTypes.PEXSFINEART,
  ],
  [['Sneakers'], PDPTypes.SNEAKERS],
  [['Handbag'], PDPTypes.HANDBAG],
  [
    [
      'Seating',
      'Table',
      'Storage',
      'Bed',
      'Lighting',
      'Rug',
      'Collectibles',
      'Clock',
      'Dining & Serveware',
      'Decor',
      'Textiles',
      'Ritual Items & Weapons',
      'Architectural & Garden',
    ],
    PDPTypes.VARIOUS,
    PDPTypes.PEXSVARIOUS,
  ],
  [['Watch'], PDPTypes.WATCH],
  [['Book'], PDPTypes.BOOK],
];

/** The layout for an object; none for kinds that the page knows nothing special of. */
export function getPDPType(objectTypeName: string, isPrivateSale: boolean): PDPType | undefined {
  // The default can refer to layout because destructuring binds from left to right. 'Painting'
  // gives 1 and 7, 'Sneakers' gives 2 for both, and an unknown name falls back to the empty list,
  // which leaves both undefined.
  const [, layout, ofPrivateSale = layout] =
    objectTypes.find(([names]) => names.includes(objectTypeName)) ?? [];
  return isPrivateSale ? ofPrivateSale : layout;
}

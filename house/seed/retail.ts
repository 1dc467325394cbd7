import type { Motif } from '../media/motifs';
import type { RetailItem } from '../store/types';
import { slugify } from '../addresses';
import { pictureIdOf } from './lots';
import { makerId } from './makers';

const newYork = { city: 'New York', state: 'NY', country: 'United States' };
const london = { city: 'London', country: 'United Kingdom' };
const everywhere = [
  'France',
  'Germany',
  'Hong Kong',
  'Switzerland',
  'United Kingdom',
  'United States',
];

type Row = { id: string; motif: Motif; maker?: string } & Pick<
  RetailItem,
  'title' | 'department' | 'description' | 'price' | 'object'
> &
  Partial<RetailItem>;

/** One thing for every way in which the shop shows things. */
const rows: Row[] = [
  {
    id: '0b6f2f1a-5c0d-4e57-9d0b-7a3f1c9e2d10',
    motif: 'watch',
    maker: 'Orvane',
    title: 'Meridian Chronograph, Ref. 2210',
    department: 'Watches',
    description: 'A pink gold chronograph with registers, made for the house’s Geneva agent.',
    price: 18_500,
    guaranteeLine: 'Orvane, Meridian Chronograph, circa 1964',
    condition: { overall: 'Very good', notes: 'Serviced this year; the strap is new.' },
    object: {
      typeName: 'Watch',
      dimensions: { Diameter: 3.6 },
      facts: {
        Year: '1964',
        'Reference Number': '2210',
        'Watch Model': 'Meridian',
        Complication: 'Chronograph',
        Gender: 'Unisex',
        'Dial Color(s)': ['Silver', 'Black'],
        Caliber: '13’’’',
        'Movement Type': 'Manual winding',
        'Case Material(s)': ['Pink gold'],
        'Case Size (mm)': 36,
        'Band Material': 'Calf leather',
        Circa: true,
        'Construction Year Start': 1964,
        'Dimension text': '<p>The lugs measure 18 mm; the strap fits wrists of 16 to 20 cm.</p>',
        Box: 'The maker’s, of 1964',
        Papers: false,
        'Certified Pre-Owned By Bucherer': true,
      },
    },
  },
  {
    id: '1c7a3f2b-6d1e-4f68-8e1c-8b4a2d0f3e21',
    motif: 'abstract',
    maker: 'Noor Al-Safiyari',
    title: 'Threshold (Green)',
    department: 'Contemporary Art',
    description: '<p>Oil and wax on linen.</p>',
    price: 64_000,
    object: {
      typeName: 'Painting',
      dimensions: { Height: 120, Width: 90, Depth: 4 },
      provenance: 'Acquired from the artist’s studio, 2011',
      exhibition: 'Bremen, Kunsthalle am Wall, 2013',
      facts: {
        'Signature Details': 'Signed and dated on the reverse',
        'Art Movement': 'Abstraction',
      },
    },
  },
  {
    id: '2d8b4a3c-7e2f-4a79-9f2d-9c5b3e1a4f32',
    motif: 'landscape',
    maker: 'Odile Varenquist',
    title: 'The River Bend, Evening',
    department: 'Impressionist & Modern Art',
    description: '<p>Offered privately, by appointment.</p>',
    price: 1_250_000,
    isPrivateSale: true,
    buyNow: false,
    enquire: true,
    catalogueNote: 'One of four views of the same bend, and the only one with the ferry.',
    object: {
      typeName: 'Painting',
      dimensions: { Height: 65, Width: 81 },
      provenance: 'Private collection, Antwerp<br>By descent to the present owner',
      literature: 'P. Ansgard, Catalogue Raisonné, vol. I, no. 87',
      facts: { Century: '20th', 'Century Prefix': 'Early' },
    },
  },
  {
    id: '3e9c5b4d-8f3a-4b8a-8a3e-0d6c4f2b5a43',
    motif: 'sneakers',
    title: 'Comets Home Opener, Size 11',
    department: 'Special Projects',
    description: '<p>Worn for one quarter, then put away.</p>',
    price: 4_200,
    // Goes abroad, but nobody has listed where to.
    shipping: { isFree: false, isInternational: true, from: newYork },
    object: {
      typeName: 'Sneakers',
      dimensions: {},
      facts: {
        'Sneaker Model': 'Court High',
        'Sneaker Type': 'Game-worn',
        Color: ['Black', 'Red'],
        Materials: ['Leather'],
      },
    },
  },
  {
    id: '4f0d6c5e-9a4b-4c9b-9b4f-1e7d5a3c6b54',
    motif: 'handbag',
    maker: 'Maison Auberval',
    title: 'Serre Bag in Navy Calf',
    department: 'Special Projects',
    description: '<p>With palladium hardware, clochette and dust bag.</p>',
    price: 9_800,
    isAvailable: false,
    object: {
      typeName: 'Handbag',
      dimensions: { Height: 22, Width: 30, Depth: 15, 'Handle Drop': 9 },
      facts: { Year: '2018' },
    },
  },
  {
    id: '5a1e7d6f-0b5c-4dac-8c5a-2f8e6b4d7c65',
    motif: 'chair',
    maker: 'Ilse Hammerstrand',
    title: 'Pair of Reading Chairs',
    department: '20th Century Design',
    description: '<p>Oak and cane, made for a library in Malmö.</p>',
    price: 14_000,
    shipping: {
      destinations: ['United Kingdom'],
      isFree: true,
      isInternational: false,
      from: london,
    },
    object: {
      typeName: 'Seating',
      dimensions: { Weight: [9.5, 'kg'], Width: 61, Height: 92, Depth: 70, 'Seat Height': 40 },
      provenance: 'Commissioned in 1952',
      facts: {
        Materials: ['Oak', 'Cane'],
        Country: 'Sweden',
        'Period - Specific': '1950s',
        'Dimension text': '<p>Each chair; the cane gives by about a centimetre.</p>',
      },
    },
  },
  {
    id: '6b2f8e7a-1c6d-4ebd-9d6b-3a9f7c5e8d76',
    motif: 'book',
    maker: 'Voss & Merrigold, London',
    title: 'The Birds of the Estuary',
    department: 'Books & Manuscripts',
    description: '<p>Two volumes in contemporary calf, with 84 plates coloured by hand.</p>',
    price: 7_500,
    shipping: { destinations: [], isFree: false, isInternational: false, from: london },
    object: {
      typeName: 'Book',
      dimensions: { Height: [310, 'mm'], Width: [240, 'mm'], Depth: [3.5, 'in'] },
      facts: {
        'Book Special Feature': 'Hand-coloured',
        'Book Language': 'English',
        'Book Subject': 'Natural history',
      },
    },
  },
  {
    id: '8d4b0a9c-3e8f-4adf-9f8d-5c1b9e7a0f98',
    motif: 'candlesticks',
    maker: 'Lindgaard & Søn',
    attribution: 'Workshop of',
    title: 'Candlesticks for a Long Table',
    department: 'Silver',
    description: '<p>A set of four, offered privately.</p>',
    price: 38_000,
    isPrivateSale: true,
    enquire: true,
    buyNow: false,
    object: {
      typeName: 'Dining & Serveware',
      dimensions: { Height: 28, Diameter: 14 },
      provenance: 'Made for a legation in Copenhagen',
      facts: { Materials: 'Silver', Country: 'Denmark', 'Decorative Style': 'Neoclassical' },
    },
  },
  {
    id: '7c3a9f8b-2d7e-4fce-8e7c-4b0a8d6f9e87',
    motif: 'lamp',
    title: 'Floor Lamp in Patinated Bronze',
    department: '20th Century Design',
    description: '<p>A catalogue entry is being written.</p>',
    price: 0,
    buyNow: false,
    object: undefined,
  },
];

export const makeRetailItems = (now: number): RetailItem[] =>
  rows.map(({ motif, maker, ...row }, index) => ({
    slug: slugify(row.title),
    sku: `QR-${1001 + index}`,
    creators: maker ? [{ id: makerId(maker), name: maker }] : [],
    imageId: pictureIdOf(motif, `${maker ?? ''} ${row.title}`, undefined, `shop-${index + 1}`),
    imageCount: 3,
    buyNow: true,
    enquire: false,
    isAvailable: true,
    isPrivateSale: false,
    currency: 'USD',
    shipping: { destinations: everywhere, isFree: false, isInternational: true, from: newYork },
    listedAt: now - (index + 1) * 30 * 3_600_000,
    ...row,
  }));

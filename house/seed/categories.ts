import { slugify } from '../addresses';

/** An entry of the browse-by-topic tree. */
export type Category = {
  categoryId: string;
  title: string;
  alternativeTitle?: string;
  /** Object type whose picture it shows. */
  picture?: string;
  level: number;
  type: 'CATEGORY' | 'DEPARTMENT' | 'TOPIC';
  /** A link to a page rather than a search. */
  url?: string;
  subcategories?: Category[];
};

const department = (
  title: string,
  alternativeTitle?: string,
  parts: Category[] = [],
): Category => ({
  categoryId: slugify(title),
  title,
  alternativeTitle,
  level: 3,
  type: 'DEPARTMENT',
  subcategories: parts,
});

/** A heading in the tree; pressed as a tile it searches the department under its other title. */
const topic = (level: number, title: string, picture: string, parts: Category[]): Category => ({
  categoryId: `topic-${slugify(title)}`,
  title,
  alternativeTitle: parts[0]?.title,
  picture,
  level,
  type: 'TOPIC',
  subcategories: parts,
});

const page = (title: string, url: string): Category => ({
  categoryId: slugify(title),
  title,
  level: 3,
  type: 'CATEGORY',
  url,
});

const category = (title: string, subcategories: Category[]): Category => ({
  categoryId: `category-${slugify(title)}`,
  title,
  level: 0,
  type: 'CATEGORY',
  subcategories,
});

export const categories: readonly Category[] = [
  category('Art', [
    department('Contemporary Art'),
    department('Impressionist & Modern Art', 'Scandinavian Paintings'),
    department('Old Master Paintings'),
    topic(1, 'Works on Paper', 'print', [
      department('Prints'),
      department('Photographs'),
      topic(2, 'East Asian Painting', 'hanging-scroll', [
        department('Chinese Paintings – Modern', undefined, [
          page('How to Look at a Scroll', '/site/en/articles/how-to-look-at-a-scroll'),
        ]),
      ]),
    ]),
    page('Private Sales', '/site/en/buy-sell/private-sales'),
  ]),
  category('Jewellery & Watches', [
    department('Jewellery'),
    department('Watches'),
    topic(1, 'Time on the Wall', 'clock', [department('Clocks & Barometers')]),
  ]),
  category('Furniture & Interiors', [
    department('20th Century Design'),
    department('English Furniture'),
    department('Rugs & Carpets'),
    topic(1, 'For the Table', 'teapot', [
      department('Silver'),
      department('European Ceramics'),
      department('Chinese Works of Art'),
    ]),
    topic(1, 'For the Hall', 'sculpture', [department('European Sculpture & Works of Art')]),
  ]),
  category('Collecting', [
    department('Books & Manuscripts', 'Medieval & Renaissance Manuscripts'),
    department('Wine: Auction & Retail'),
    department('Musical Instruments'),
    department('Special Projects'),
  ]),
];

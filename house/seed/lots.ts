/*
 * Turns one recipe from kinds into a complete, unsold lot. makeLot picks the words, maker and size
 * first, then works out the price, and at last fills in the lot with titles from titleIn, an era
 * from eraOf and a few facts that depend on the department and lot number. The choices come from
 * the Random it is given, in order, so adding or moving a draw can change the fields after it.
 * Estimate, starting bid and reserve all derive from the low estimate.
 */
import { slugify } from '../addresses';
import type { Motif } from '../media/motifs';
import { stepAtLeast } from '../saleRooms/bidTable';
import type { Auction, Language, Lot, LotObject } from '../store/types';
import { conditionsOf } from './conditions';
import { kinds, type Kind, type Phrase } from './kinds';
import { makerId, makers } from './makers';
import { rates, roundAmount } from './money';
import type { Random } from './random';

/**
 * Positions match those in a Phrase. English is undefined because it is the lot's own title and
 * subtitle, so it gets no entry among the translations.
 */
const languages: readonly (Language | undefined)[] = [
  undefined,
  'french',
  'chinese_traditional',
  'chinese_simplified',
];

const collections = [
  'Private collection, Antwerp',
  'Collection of a Geneva family',
  'Galerie Aubrac-Lenormand, Paris',
  'The Hollenbeck Estate, Vermont',
  'With Pemberton Sallow, London',
  'Private collection, Kyoto',
  'Collection of Mrs. Ida Fennimore-Krall, Chicago',
  'Property of a Nordic foundation',
  'With Casa Altavilla, Milan',
  'A European noble family, by descent',
];
/**
 * Without years, since makeLot appends one to the exhibition it picks.
 */
const exhibitions = [
  'Bremen, Kunsthalle am Wall, “Quiet Things”',
  'Boston, Atheneum Rooms, “Recent Acquisitions”',
  'Hong Kong, Lantern Hall, “A Collector’s Eye”',
  'Lyon, Palais des Halles, “La ligne et la lumière”',
];
const books = [
  'P. Ansgard, Catalogue Raisonné, vol. II, no. 214, illustrated p. 88',
  'M. Tolliver-Ashe, The Painted Surface, Edinburgh, illustrated pl. 31',
  'Studies in the Decorative Arts, vol. XIV, pp. 102–109',
];
const notes = [
  'The present lot belongs to a small group that has come to light over the past twenty years. Its proportions are more generous than usual, and the handling of detail is of a quality seldom met with outside institutional collections.',
  'Few comparable examples have been offered at auction. Contemporary inventories mention a closely related piece, and the present lot has long been thought to be its companion.',
  'Made at the height of its author’s powers, this lot shows the restraint for which the workshop was already known abroad. It has remained in the same family since it was acquired.',
];

/**
 * The text must not be empty: it has no first letter to raise, and the call would throw.
 */
const capitalised = (text: string) => text[0]!.toUpperCase() + text.slice(1);

/** The part of a century for a single year: "Circa 1878" belongs to the late 19th century. */
function eraOf(period: string): string {
  // Without a four-digit year this is NaN, as for "17th century", and the period is returned as it
  // came.
  const year = Number(/\b\d{4}\b/.exec(period)?.[0]);
  if (!year) return period;
  // 1878 gives 18 + 1, the 19th century; 1900 already counts as the 20th.
  const century = Math.floor(year / 100) + 1;
  // Years 0 to 33 of a century are early, 34 to 67 mid and 68 to 99 late, so the index never
  // passes 2.
  const part = ['Early', 'Mid', 'Late'][Math.floor((year % 100) / 34)];
  return `${part} ${century}${century === 21 ? 'st' : 'th'} century`;
}

/**
 * The language is a position in the Phrase, 0 being English. Only English titles of things that
 * are not works get an article.
 */
function titleIn(language: number, kind: Kind, noun: Phrase, finish: Phrase): string {
  const title = noun[language]!.replace('*', finish[language]!).trim();
  if (language || kind.work) return capitalised(title);
  // Chosen after the finish is in, as that often supplies the first word: "An oak bracket clock",
  // but "A walnut bracket clock".
  return `${/^[aeiou]/i.test(title) ? 'An' : 'A'} ${title}`;
}

/**
 * Keyed by the exact department name; for others the country is left out altogether.
 */
const countries: Record<string, string> = {
  'Chinese Works of Art': 'China',
  'Chinese Paintings – Modern': 'China',
  'English Furniture': 'England',
  Watches: 'Switzerland',
  'Wine: Auction & Retail': 'France',
  'Musical Instruments': 'Italy',
};

/** What only some catalogue entries tell. */
const furtherFacts = (nr: number, { department, work }: Kind, hasMaker: boolean) => ({
  ...(countries[department] && { country: countries[department] }),
  ...(work && hasMaker && nr % 3 !== 2 && { signature: signatures[nr % signatures.length] }),
});
const signatures = [
  'signed lower right',
  'signed with initials',
  'signed and dated on the reverse',
];

/** Tells those who draw the lot what it is. */
export const pictureIdOf = (
  motif: Motif,
  words: string,
  size: LotObject['size'],
  end: string,
): string =>
  [motif, slugify(words), size && `${size.height}x${size.width}`, end].filter(Boolean).join('-');

/** Writes the catalogue entry of a lot that nobody has bid on yet. */
export function makeLot(auction: Auction, nr: number, motif: Motif, random: Random): Lot {
  const kind = kinds[motif]!;
  // Picked once and reused for each language, so the translations describe the same object.
  const [noun, finish, period] = [
    random.pick(kind.nouns),
    random.pick(kind.finishes),
    random.pick(kind.periods),
  ];
  const maker = kind.trade && random.pick(makers[kind.trade]);
  const remark = kind.remarks && random.pick(kind.remarks);
  // Stays undefined for a kind without materials, such as wine, and then both the fact and the
  // description line drop out.
  const material =
    kind.materials === 'finish'
      ? capitalised(finish[0])
      : kind.materials && random.pick(kind.materials);
  const title = titleIn(0, kind, noun, finish);
  const size = kind.size && {
    width: random.between(kind.size[0], kind.size[1]),
    height: random.between(kind.size[2], kind.size[3]),
  };
  // Height comes first, although the size holds width first.
  const dimensions = size && `${size.height} by ${size.width} cm`;

  // Most things sell near the lower end, a few far above.
  const [least, most] = kind.price;
  // Moves by ratio, not by sum: a draw of 0.5 on 8,000 to 900,000 gives about 38,000, far below
  // the midpoint of 454,000.
  const dollars = least * (most / least) ** (random.next() ** 1.6);
  // A currency without a rate keeps the dollar figure.
  const low = roundAmount(dollars * (rates[auction.currency] ?? 1));
  // Built on the rounded low estimate: with 20,000 and a draw of 0.4 it is 29,000 before rounding.
  const high = roundAmount(low * (1.35 + random.next() * 0.25));
  // Drawn once and kept, because the symbol, tag, starting bid and reserve must agree. A low
  // estimate of 10,000 aims for a start of 2,000 without a reserve, otherwise 6,000 with a reserve
  // of 9,000, before bidTable steps apply.
  const noReserve = random.chance(0.12);
  const object: LotObject = {
    title,
    creators: maker ? [{ id: makerId(maker), name: maker }] : [],
    size,
    facts: {
      type: kind.objectType,
      ...(material && { material }),
      period: eraOf(period[0]),
      ...(dimensions && { dimensions }),
      ...furtherFacts(nr, kind, maker !== undefined),
    },
  };

  // The number ends the slug so that equal titles within an auction stay apart. It also decides
  // where a note goes: multiples of 3 use cataloguePage, others catalogueNote.
  return {
    id: `${auction.id}-${nr}`,
    auctionId: auction.id,
    nr,
    slug: `${slugify(title)}-${nr}`,
    title,
    subtitle: period[0],
    translations: Object.fromEntries(
      languages.flatMap((language, index) =>
        language
          ? [[language, { title: titleIn(index, kind, noun, finish), subtitle: period[index] }]]
          : [],
      ),
    ),
    department: kind.department,
    imageId: pictureIdOf(motif, `${maker ?? ''} ${title}`, size, `${auction.id}-${nr}`),
    imageCount: random.between(1, 4),
    // The entry's years come with its object.
    description: [
      maker && `<b>${maker}</b>`,
      `<i>${title}</i>`,
      !/\d{4}/.test(period[0]) && period[0],
      material,
      dimensions,
      remark,
    ]
      .filter(Boolean)
      .join('<br>'),
    designationLine: random.chance(0.2)
      ? random.pick(['Property from a Private Collection', 'Property of a Lady', 'Various Owners'])
      : undefined,
    [nr % 3 ? 'catalogueNote' : 'cataloguePage']: random.chance(0.6)
      ? `<p>${random.pick(notes)}</p>`
      : undefined,
    provenance: [
      random.pick(collections),
      `Acquired by the present owner in ${random.between(1964, 2014)}`,
    ].join('<br>'),
    exhibited: random.chance(0.3)
      ? `${random.pick(exhibitions)}, ${random.between(1975, 2018)}`
      : undefined,
    literature: random.chance(0.3) ? random.pick(books) : undefined,
    condition: {
      report: `<p>${random.pick(conditionsOf(kind))}</p>`,
      published: random.chance(0.85),
    },
    objects: [object],
    symbols: noReserve ? ['Reserves'] : random.chance(0.15) ? ['LotImportedForSale'] : [],
    tags: noReserve ? ['NoReserve'] : [],
    notices: [],
    augmentedReality: false,
    acceptsCrypto: false,
    hidden: false,
    estimate: { low, high, uponRequest: false },
    startingBid: stepAtLeast(auction.bidTable, low * (noReserve ? 0.2 : 0.6)) ?? low,
    reserve: noReserve ? undefined : stepAtLeast(auction.bidTable, low * 0.9),
    state: 'Published',
    withdrawn: false,
    sold: false,
    bids: [],
    maxima: [],
    absenteeBids: [],
  };
}

import { slugify } from '../addresses';
import type { Motif } from '../media/motifs';
import type { PageKind, SitePage } from '../store/types';
import { kinds } from './kinds';
import { pictureIdOf } from './lots';
import { makers, type Trade } from './makers';
import { places, type Place } from './places';

/** Where the web site keeps pages of a kind. */
const sections: Record<PageKind, string> = {
  Article: 'articles',
  Slideshow: 'slideshows',
  Video: 'videos',
  'Team Member': 'specialists',
  Exhibition: 'exhibitions',
  'Travelling Exhibition': 'exhibitions',
  Artist: 'artists',
  'Venue Location': 'about/locations',
  Page: 'buy-sell',
  'Sales Department': 'departments',
  Series: 'series',
  'Internal Department': 'about/departments',
  Brand: 'brands',
  Museum: 'museums',
  Auction: 'auctions',
  Lot: 'auctions/ecatalogue',
};

type Row = {
  title: string;
  line: string;
  motif: Motif;
  /** What the picture shows, where the title doesn't say it in the words of `house/media`. */
  shows?: string;
  text: string;
  departments?: string[];
  makers?: string[];
  places?: Place[];
  /** First and last day, counted from today. */
  days?: readonly [number, number];
} & Pick<Partial<SitePage>, 'path' | 'phone' | 'isInternal' | 'saleNumber' | 'lotNumber'>;

const design = '20th Century Design';
const modern = 'Impressionist & Modern Art';

/** What the editors wrote. */
const written: Partial<Record<PageKind, Row[]>> = {
  Article: [
    {
      title: 'How to light a room',
      line: 'Five lamps, and what each of them leaves in the dark',
      motif: 'lamp',
      departments: [design],
      makers: ['Giulia Ferraboschi', 'Aksel Brandtmyr'],
      text: 'One lamp in the middle of the ceiling shows everything and flatters nothing. Designers of the fifties took it down and put three in its place: one to read by, one for the table, and one that lights only the wall.',
    },
    {
      title: 'How to hang a picture',
      line: 'Eye level, and other things that everybody gets wrong',
      motif: 'abstract',
      departments: ['Contemporary Art'],
      text: 'The middle of a picture belongs at a height of 145 centimetres, whatever its size. Rooms in which people sit want it a hand lower.',
    },
    {
      title: 'How to look at a scroll',
      line: 'From right to left, an arm’s length at a time',
      motif: 'ink_painting',
      departments: ['Chinese Paintings – Modern'],
      makers: ['Xu Yanlou'],
      text: 'A handscroll was never meant to be seen whole. Its owner unrolled as much as the arms could span, walked through that part of the mountains, and rolled it up behind.',
    },
    {
      title: 'The river in winter',
      shows: 'river in snow',
      line: 'A painter and one bend of a river',
      motif: 'landscape',
      departments: [modern],
      makers: ['Odile Varenquist'],
      text: 'Odile Varenquist rented the room above the ferry for eleven winters. Of the pictures that she made there, four show the same bend on the same afternoon.',
    },
    {
      title: 'What a watch says at night',
      line: 'Repeaters, from the bedside to the wrist',
      motif: 'pocket_watch',
      departments: ['Watches'],
      makers: ['Orvane', 'Monteval Frères'],
      text: 'Before there was a lamp beside every bed, the hour was asked for in the dark: a press on the slide, and two small gongs told it to the minute.',
    },
    {
      title: 'Reading a dealer’s label',
      line: 'The back of a painting knows where it has been',
      motif: 'still_life',
      departments: ['Old Master Paintings'],
      text: 'Labels, chalk numbers and the stamp of a frame maker: the reverse is the only part of a picture that nobody has ever cleaned.',
    },
    {
      title: 'A cellar without a house',
      line: 'How wine survives the people who laid it down',
      motif: 'wine',
      departments: ['Wine: Auction & Retail'],
      makers: ['Château Belormeaux'],
      text: 'The house in Connecticut burned down in 1988. The cellar under it stayed at twelve degrees, and so did what was in it.',
    },
    {
      title: 'Why violins are older than their wood',
      line: 'Counting the rings of a belly of spruce',
      motif: 'violin',
      departments: ['Musical Instruments'],
      makers: ['Aldo Ferrisanti'],
      text: 'The last ring of a spruce belly tells the earliest year in which the instrument can have been made. Makers liked to let the wood wait a generation.',
    },
    {
      title: 'Results of the spring, before they are final',
      line: 'A draft',
      motif: 'book',
      isInternal: true,
      text: 'These figures are still being checked.',
    },
  ],
  Slideshow: [
    {
      title: 'Ten chairs for one reader',
      line: 'From Malmö to Milan',
      motif: 'chair',
      departments: [design],
      makers: ['Ilse Hammerstrand'],
      text: 'All ten were made for a single client, who sat in each for a year and sent nine of them back.',
    },
    {
      title: 'Blue, white and everything between',
      shows: 'blue and white vase',
      line: 'Porcelain from four kilns',
      motif: 'vase',
      departments: ['Chinese Works of Art'],
      text: 'Cobalt turns black where it lies thick and grey where it was ground too coarse. Collectors learn to like both.',
    },
    {
      title: 'Jewels that change their shape',
      line: 'Brooch by day, tiara by night',
      motif: 'brooch',
      departments: ['Jewellery'],
      makers: ['Maison Auberval'],
      text: 'A screwdriver came with every one of them, and most have lost it.',
    },
  ],
  Video: [
    {
      title: 'The lamp maker of the rue Visconti',
      line: 'Three minutes in a workshop that still bends its own brass',
      motif: 'lamp',
      departments: [design],
      places: ['Paris'],
      text: 'Corentin Lavaudrey’s last apprentice shows how a shade is spun.',
    },
    {
      title: 'An evening at the rostrum',
      line: 'What the auctioneer sees',
      motif: 'landscape',
      departments: [modern],
      places: ['New York'],
      text: 'Thirty-six lots in one breath, seen from behind the hammer.',
    },
    {
      title: 'Opening a perpetual calendar',
      line: 'Two hundred parts, one of which moves every four years',
      motif: 'watch',
      departments: ['Watches'],
      makers: ['Orvane'],
      places: ['Geneva'],
      text: 'The watchmaker waits for the wheel that turns on the last day of February.',
    },
  ],
  'Team Member': [
    {
      title: 'Ida Lindholm-Aske',
      line: 'Head of 20th Century Design',
      motif: 'portrait',
      departments: [design],
      places: ['Paris'],
      text: 'Ida grew up under a lamp by Aksel Brandtmyr and has catalogued four hundred of them since.',
    },
    {
      title: 'Marcus Oyelade',
      line: 'Senior Specialist, Watches',
      motif: 'portrait',
      departments: ['Watches'],
      places: ['Geneva'],
      text: 'Marcus trained as a watchmaker and still opens every case himself.',
    },
    {
      title: 'Beatrix Fennimore',
      line: 'Chairman, Jewellery',
      motif: 'portrait',
      departments: ['Jewellery'],
      places: ['Geneva', 'New York'],
      text: 'Beatrix has conducted the Geneva jewels for twenty years.',
    },
    {
      title: 'Tan Rui-Lin',
      line: 'Head of Chinese Works of Art',
      motif: 'portrait',
      departments: ['Chinese Works of Art', 'Chinese Paintings – Modern'],
      places: ['Hong Kong'],
      text: 'Rui-Lin reads the seals on a scroll before he looks at the painting.',
    },
    {
      title: 'Leopold Ashcombe',
      line: 'Specialist, Books & Manuscripts',
      motif: 'portrait',
      departments: ['Books & Manuscripts'],
      places: ['London'],
      text: 'Leopold collates every volume leaf by leaf and has found two letters that way.',
    },
  ],
  Exhibition: [
    {
      title: 'Lamplight: forty years of northern design',
      line: 'Lamps, and the rooms that were built around them',
      motif: 'lamp',
      departments: [design],
      makers: ['Aksel Brandtmyr'],
      places: ['London'],
      days: [-4, 24],
      text: 'Sixty lamps hang in the galleries as they once hung at home: low over tables, and lit.',
    },
    {
      title: 'Quiet things',
      line: 'Still lifes lent by eleven families',
      motif: 'still_life',
      departments: ['Old Master Paintings'],
      places: ['New York'],
      days: [12, 40],
      text: 'None of the pictures is for sale, and none has been shown before.',
    },
    {
      title: 'A jeweller’s drawers',
      line: 'Designs on paper beside what became of them',
      motif: 'necklace',
      departments: ['Jewellery'],
      makers: ['Tessaire & Fils'],
      places: ['Geneva'],
      days: [-60, -31],
      text: 'For every jewel in the cases there were thirty sheets that the client refused.',
    },
  ],
  'Travelling Exhibition': [
    {
      title: 'Highlights of the Geneva jewels',
      line: 'Twelve lots on their way to the sale',
      motif: 'ring',
      departments: ['Jewellery'],
      places: ['Hong Kong', 'Singapore', 'Dubai'],
      days: [-9, 1],
      text: 'Each city keeps them for three days, behind the same glass.',
    },
    {
      title: 'Northern light, on tour',
      line: 'Seascapes between two sales',
      motif: 'seascape',
      departments: ['Scandinavian Paintings'],
      places: ['Paris', 'Milan'],
      days: [30, 52],
      text: 'The pictures travel by rail, which they are used to: most were painted near the end of a line.',
    },
  ],
  Page: [
    {
      title: 'Private sales',
      line: 'Buying and selling without an auction',
      motif: 'sculpture',
      text: 'Some works change hands quietly. Tell us what you are looking for, or what you would like to part with, and a specialist calls you back.',
    },
    {
      title: 'How to buy at auction',
      line: 'From the catalogue to your door',
      motif: 'cabinet',
      text: 'Register a day before the sale, decide on your limit while you are calm, and bid in the app, by telephone or in the room.',
    },
    {
      title: 'How to sell with us',
      line: 'An estimate costs nothing',
      motif: 'clock',
      text: 'Send three photographs and what you know of the history. You hear from a specialist within a week.',
    },
    {
      title: 'What a purchase costs',
      line: 'The buyer’s premium, in one number',
      path: 'articles/quorlens-fee-structure',
      motif: 'book',
      text: 'You pay the hammer price and a buyer’s premium of 20% on almost everything we sell. Taxes and shipping come on top.',
    },
    {
      title: 'Terms for buyers in the shop',
      line: 'What holds for things that are not auctioned',
      path: 'marketplacebuyerterms',
      motif: 'book',
      text: 'The price that you see is the price that you pay, but for shipping and what customs may ask. We hold a thing for you for two days, and take it back within fourteen.',
    },
    {
      title: 'How to upload an identity document',
      line: 'Once, before your first bid',
      path: 'help/how-to-upload-id',
      motif: 'book',
      text: 'Complete your profile first. When you are about to bid, the app asks for the document: a photograph of your passport, identity card or driving licence will do. We look at it at once, and you can go on to your bid.',
    },
    {
      title: 'Parcel bidding',
      line: 'Several cases of the same wine, one after the other',
      path: 'about/parcel-bidding',
      motif: 'wine',
      departments: ['Wine: Auction & Retail'],
      text: 'Whoever wins the first lot of a parcel may take further ones at the same price. When you leave a bid on such a lot, tell us how many lots you would like in total. Your maximum holds for each lot, so the most that you can spend is your maximum times the number of lots, with the premiums. What the winner leaves is offered next, and everybody can bid on it.',
    },
  ],
  Series: [
    {
      title: 'Rooms we remember',
      line: 'Collectors at home, one lamp, one chair and one picture at a time',
      motif: 'mirror',
      departments: [design, 'English Furniture'],
      text: 'Every month somebody opens a door. We write down what stands behind it and who chose it.',
    },
    {
      title: 'One lot, one story',
      line: 'The notes that didn’t fit into the catalogue',
      motif: 'manuscript',
      text: 'A lot has fifty words in the catalogue. Here it has all it needs.',
    },
  ],
  'Internal Department': [
    {
      title: 'Client services',
      line: 'Registrations, invoices and everything else',
      motif: 'book',
      text: 'Somebody answers at every hour at which a sale is open.',
    },
    {
      title: 'Shipping and collection',
      line: 'Crates, vans and customs',
      motif: 'table',
      text: 'Lots wait for you for thirty days, free of charge.',
    },
    {
      title: 'Internal audit',
      line: 'For members of the house',
      motif: 'book',
      isInternal: true,
      text: 'This page is not for the public.',
    },
  ],
  Museum: [
    {
      title: 'Museum of the Electric Lamp',
      line: 'Bremen, open from Thursday to Sunday',
      motif: 'lamp',
      text: 'Nine hundred lamps, of which one has burned since 1911.',
    },
    {
      title: 'Atheneum Rooms',
      line: 'Boston, open daily',
      motif: 'portrait',
      text: 'Portraits of people whose names are lost, hung by the way they look at you.',
    },
    {
      title: 'Lantern Hall',
      line: 'Hong Kong, closed on Tuesdays',
      motif: 'bowl',
      text: 'Celadon by daylight: the hall has no other.',
    },
  ],
  // Sales of the years before the app, which only their web pages remember.
  Auction: [
    {
      title: 'The library of a lighthouse keeper',
      line: '14 May 2014, London',
      path: 'auctions/2014/the-library-of-a-lighthouse-keeper-l14402.html',
      saleNumber: 'L14402',
      motif: 'book',
      departments: ['Books & Manuscripts'],
      places: ['London'],
      text: 'Eleven hundred volumes, most of them dry.',
    },
    {
      title: 'Lamps from the Grand Hôtel de la Digue',
      line: '3 October 2012, Paris',
      path: 'auctions/2012/lamps-from-the-grand-hotel-de-la-digue-p12417.html',
      saleNumber: 'P12417',
      motif: 'lamp',
      departments: [design],
      places: ['Paris'],
      text: 'One lamp from each of the hotel’s two hundred rooms, sold in the order of the floors.',
    },
  ],
  Lot: [
    {
      title: 'The keeper’s own copy of “Signals at Sea”',
      line: 'Estimate: 2,000 – 3,000 GBP',
      path: 'auctions/ecatalogue/2014/the-library-of-a-lighthouse-keeper-l14402/lot.12.html',
      saleNumber: 'L14402',
      lotNumber: '12',
      motif: 'book',
      departments: ['Books & Manuscripts'],
      places: ['London'],
      text: 'With his corrections to the chapter on fog.',
    },
  ],
};

const trades: Record<Trade, { kind: 'Artist' | 'Brand'; name: string }> = {
  painters: { kind: 'Artist', name: 'Painter' },
  contemporary: { kind: 'Artist', name: 'Contemporary artist' },
  photographers: { kind: 'Artist', name: 'Photographer' },
  inkPainters: { kind: 'Artist', name: 'Ink painter' },
  designers: { kind: 'Artist', name: 'Designer of chairs and lamps' },
  sculptors: { kind: 'Artist', name: 'Sculptor' },
  cabinetmakers: { kind: 'Brand', name: 'Cabinetmakers' },
  jewellers: { kind: 'Brand', name: 'Jewellers' },
  watchmakers: { kind: 'Brand', name: 'Watchmakers' },
  silversmiths: { kind: 'Brand', name: 'Silversmiths' },
  potters: { kind: 'Brand', name: 'Porcelain and pottery' },
  luthiers: { kind: 'Brand', name: 'Violin makers' },
  clockmakers: { kind: 'Brand', name: 'Clockmakers' },
  estates: { kind: 'Brand', name: 'Wine estate' },
  publishers: { kind: 'Brand', name: 'Publishers' },
  teams: { kind: 'Brand', name: 'Basketball team' },
};

const telephones: Partial<Record<Place, string>> = {
  'New York': '+1 212 555 0102',
  London: '+44 20 7946 0102',
  'Hong Kong': '+852 0000 0102',
  Singapore: '+65 0000 0102',
};
const anywhere = '+41 00 000 01 02';

const motifOf = (test: (kind: (typeof kinds)[Motif]) => boolean) =>
  (Object.keys(kinds) as Motif[]).find((motif) => test(kinds[motif])) ?? 'abstract';

const day = 86_400_000;
/** At ten in London it is the same day from Hawaii to New Zealand; at noon the latter is a day ahead. */
const midday = (10 / 24) * day;

/** Everything on the web site that is only read. */
export function makePages(now: number): SitePage[] {
  const today = Math.floor(now / day) * day;
  const page = (kind: PageKind, { days, motif, shows, ...row }: Row): SitePage => ({
    kind,
    path: `${sections[kind]}/${slugify(row.title)}`,
    imageId:
      kind === 'Team Member'
        ? // The face alone, without the frame.
          pictureIdOf(motif, `specialist ${row.title}`, undefined, 'page~2')
        : pictureIdOf(motif, shows ?? row.title, undefined, 'page'),
    departments: [],
    makers: [],
    places: [],
    isInternal: false,
    ...row,
    dates: days && { from: today + days[0] * day + midday, to: today + days[1] * day + midday },
  });

  const makerPages = (Object.keys(makers) as Trade[]).flatMap((trade) => {
    const { kind, name } = trades[trade];
    const departments = Object.values(kinds).flatMap((sold) =>
      sold?.trade === trade ? [sold.department] : [],
    );
    return makers[trade].map((title) =>
      page(kind, {
        title,
        line: name,
        motif: motifOf((sold) => sold?.trade === trade),
        departments: [...new Set(departments)],
        makers: [title],
        text: `${title} has been in the house’s catalogues for as long as there have been any.`,
      }),
    );
  });
  const departments = [...new Set(Object.values(kinds).map((kind) => kind!.department))];
  return [
    ...(Object.entries(written) as [PageKind, Row[]][]).flatMap(([kind, rows]) =>
      rows.map((row) => page(kind, row)),
    ),
    ...makerPages,
    ...departments.map((title) =>
      page('Sales Department', {
        title,
        line: 'Sales, valuations and advice',
        motif: motifOf((sold) => sold?.department === title),
        departments: [title],
        text: `The specialists for ${title} look after sales in every city of the house.`,
      }),
    ),
    ...(Object.keys(places) as Place[]).map((title) =>
      page('Venue Location', {
        title,
        line: 'Galleries and sale room, open on weekdays from 10 to 5',
        motif: 'photograph',
        places: [title],
        phone: telephones[title] ?? anywhere,
        text: `What is coming up for sale in ${title} can be seen here for three days before the auction.`,
      }),
    ),
  ];
}

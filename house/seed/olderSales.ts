import type { Auction } from '../store/types';
import { makeAuction, type Crowd } from './auctions';
import type { Sale } from './sales';

const day = 24;
/** The older records exist in English alone. */
const inEnglish = (text: string): Sale['title'] => [text, text, text, text];

/** Sales of the years before the app, each with the evening on which it was over. */
const olderSales: readonly { over: string; sale: Sale }[] = [
  {
    over: '2014-05-14T20:00Z',
    sale: {
      number: 'L14402',
      title: inEnglish('The library of a lighthouse keeper'),
      type: 'Live',
      place: 'London',
      motifs: ['book'],
      lots: 40,
      opens: -30 * day,
      starts: -10,
      overview: 'Eleven hundred volumes, most of them dry.',
      cover: 'Signals at Sea',
      lotChanges: {
        12: {
          title: 'The keeper’s own copy of “Signals at Sea”',
          description: '<b>Signals at Sea</b><br>With his corrections to the chapter on fog.',
          estimate: { low: 2000, high: 3000, uponRequest: false },
          designationLine: 'Property from a Lighthouse',
          symbols: ['Reserves'],
          saleroomNotice: 'The corrections are in pencil, not in ink as the catalogue has it.',
          imageId: 'book-signals-at-sea-with-corrections-l14402-12',
          imageCount: 3,
        },
      },
    },
  },
  {
    over: '2012-10-03T20:00Z',
    sale: {
      number: 'P12417',
      title: inEnglish('Lamps from the Grand Hôtel de la Digue'),
      type: 'Live',
      place: 'Paris',
      motifs: ['lamp'],
      lots: 200,
      opens: -30 * day,
      starts: -10,
      overview: 'One lamp from each of the hotel’s two hundred rooms, in the order of the floors.',
    },
  },
];

export const makeOlderSales = (crowdOf: (saleNumber: string) => Crowd): Auction[] =>
  olderSales.map(({ over, sale }) => {
    const auction = makeAuction(sale, Date.parse(over), crowdOf(sale.number));
    return { ...auction, exhibitions: onTour(auction.exhibitions) };
  });

/** What was shown at home went to Paris for the day in the middle. */
const onTour = ([home]: Auction['exhibitions']): Auction['exhibitions'] =>
  home!.dates.map((date, index) => ({
    location: index === 1 ? 'Paris' : home!.location,
    dates: [date],
  }));

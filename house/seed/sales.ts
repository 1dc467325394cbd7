import type { Motif } from '../media/motifs';
import type { Auction, Lot } from '../store/types';
import type { Phrase } from './kinds';
import type { Place } from './places';

/** What changes on a lot after its catalogue entry was written. */
type LotChanges = Partial<Lot>;

export type Sale = {
  number: string;
  title: Phrase;
  type: 'Live' | 'Timed';
  place: Place;
  motifs: readonly Motif[];
  lots: number;
  /** Hours from now. */
  opens: number;
  /** When the room opens, or when the first lot of a timed sale closes. */
  starts: number;
  overview: string;
  /** Words of the title of the lot that the cover shows; the dearest one without them. */
  cover?: string;
  sessions?: readonly string[];
  /** Everything else that sets the sale apart. */
  changes?: Partial<Auction>;
  lotChanges?: Partial<Record<number, LotChanges>>;
  eachLot?: (lot: Lot) => LotChanges;
};

const day = 24;

const withoutReserve = ({ tags }: Lot): LotChanges => ({
  reserve: undefined,
  symbols: ['Reserves'],
  tags: [...new Set([...tags, 'NoReserve'])],
});

/** Sales by parcel have their room on the web site; the app knows them by their ids. */
export const parcelSale = '58765678-7c2c-4e41-8ba1-03bdab1a0571';

/** Cases of the same wine, four in a row: who buys one may take the others. */
const inParcels = ({ nr }: Lot): LotChanges => {
  const position = ((nr - 1) % 4) + 1;
  const parcel = Math.ceil(nr / 4);
  return {
    parcel: {
      id: `parcel-${parcel}`,
      name: `Parcel ${parcel}`,
      total: 4,
      position,
      canSellAdditional: 4 - position,
    },
  };
};

const framed = '<p>This work is sold framed. The frame is not part of the condition report.</p>';
const shipping =
  '<p>Works on paper travel flat. Please ask for a quotation before you arrange a collection.</p>';

/** Every larger sale has a withdrawn lot. */
const usual: Partial<Record<number, LotChanges>> = {
  6: { withdrawn: true, state: 'Withdrawn' },
};

export const sales: readonly Sale[] = [
  {
    number: 'N10401',
    title: [
      'Modern Evening Auction',
      "Vente du soir d'art moderne",
      '現代藝術晚間拍賣',
      '现代艺术晚间拍卖',
    ],
    type: 'Live',
    place: 'New York',
    motifs: ['landscape', 'abstract', 'sculpture', 'seascape'],
    lots: 36,
    opens: -9 * day,
    starts: -0.1,
    cover: 'heron',
    overview:
      'Thirty-six works that span a century of looking: from river light to pure colour. The evening opens with a group of landscapes from a New England collection.',
    // The auctioneer calls all bids, so that clients see theirs stand for a moment.
    changes: { bidAcceptance: 'ManualAdvanceReactiveBids' },
    lotChanges: {
      ...usual,
      12: { hidden: true, withdrawn: true, state: 'Withdrawn' },
      20: { customIncrement: { increment: 50_000, until: 500_000 } },
    },
  },
  {
    number: 'G10402',
    title: ['Important Watches', 'Montres importantes', '重要時計', '重要时计'],
    type: 'Live',
    place: 'Geneva',
    motifs: ['watch', 'watch', 'pocket_watch'],
    lots: 48,
    opens: -6 * day,
    starts: 0.4,
    overview:
      'A survey of complicated wristwatches, led by an Orvane perpetual calendar that has not been seen in public for thirty years.',
    changes: {
      autoCharge: true,
      liveStream: { streamId: 'G10402', version: 2, dalsUrl: 'live.quorlen.example', dalsId: 'G2' },
    },
    lotChanges: usual,
  },
  {
    number: 'G10403',
    title: ['Magnificent Jewels', 'Magnifiques joyaux', '瑰麗珠寶', '瑰丽珠宝'],
    type: 'Live',
    place: 'Geneva',
    motifs: ['necklace', 'ring', 'earrings', 'brooch', 'bracelet'],
    lots: 84,
    opens: -4 * day,
    starts: 26,
    sessions: ['Morning Session', 'Afternoon Session'],
    overview:
      'Two sessions of coloured stones, natural pearls and signed jewels, many of them from families who commissioned them.',
    changes: { bidAcceptance: 'AbsenteeBids' },
    lotChanges: {
      ...usual,
      2: { irrevocableBidder: 'platinum', symbols: ['IrrevocableBids', 'GuaranteedProperty'] },
      14: { premiumClients: new Set(['platinum']) },
    },
  },
  {
    number: 'L10404',
    title: [
      'The Ashgrove Archive: Prints and Photographs',
      "Les archives d'Ashgrove : estampes et photographies",
      '艾希格羅夫檔案：版畫與攝影',
      '艾希格罗夫档案：版画与摄影',
    ],
    type: 'Live',
    place: 'London',
    motifs: ['print', 'photograph', 'map', 'book'],
    lots: 2000,
    opens: -3 * day,
    starts: 3 * day,
    sessions: ['Session One', 'Session Two', 'Session Three', 'Session Four'],
    cover: 'Paper Moon',
    overview:
      'For half a century one household in Herefordshire bought paper: two thousand lots, sold over four sessions.',
    changes: { bidAcceptance: 'AbsenteeBids' },
    lotChanges: usual,
  },
  {
    number: 'P10405',
    title: [
      'The Private View: Contemporary Art',
      'Vernissage privé : art contemporain',
      '私人預展：當代藝術',
      '私人预展：当代艺术',
    ],
    type: 'Live',
    place: 'Paris',
    motifs: ['abstract'],
    lots: 18,
    opens: -2 * day,
    starts: 2 * day,
    overview:
      'A sale by invitation. Registrations are reviewed by the department before a paddle is given.',
    changes: { restricted: { date: 0 } },
  },
  {
    number: 'L10406',
    title: ['Old Master Paintings', 'Tableaux anciens', '古典油畫', '古典油画'],
    type: 'Live',
    place: 'London',
    motifs: ['portrait', 'still_life'],
    lots: 52,
    opens: 5 * day,
    starts: 12 * day,
    cover: 'Goldfinch',
    overview:
      'Still lifes on copper, portraits of unknown sitters and a small panel that three scholars have given to three hands.',
    lotChanges: usual,
  },
  {
    number: 'HK0407',
    title: ['Important Chinese Art', 'Arts de la Chine', '中國藝術珍品', '中国艺术珍品'],
    type: 'Live',
    place: 'Hong Kong',
    motifs: ['vase', 'bowl', 'plate', 'ink_painting'],
    lots: 60,
    opens: -1 * day,
    starts: 5 * day,
    overview:
      'Porcelain from the kilns of the sixteenth to the nineteenth century beside paintings by the scholars who collected it.',
    changes: { bidAcceptance: 'AutomaticAdvanceReactiveBids' },
    lotChanges: {
      ...usual,
      2: { premiumClients: new Set(['platinum']) },
      3: { premiumClients: new Set(['platinum']) },
    },
  },
  {
    number: 'N10408',
    title: ['Finest & Rarest Wines', 'Vins fins et rares', '珍稀名釀', '珍稀名酿'],
    type: 'Live',
    place: 'New York',
    motifs: ['wine'],
    lots: 64,
    opens: -2 * day,
    starts: 1.5 * day,
    overview:
      'From a single cellar in Connecticut, kept at twelve degrees since 1971. Parcels let the buyer of one case take its neighbours at the same price.',
    changes: { id: parcelSale, bidAcceptance: 'ManualAdvanceReactiveBids' },
    eachLot: inParcels,
  },
  {
    number: 'L10409',
    title: ['Scandinavian Light', 'Lumière scandinave', '北歐之光', '北欧之光'],
    type: 'Live',
    place: 'London',
    motifs: ['seascape', 'landscape'],
    lots: 30,
    opens: -14 * day,
    starts: -20,
    cover: 'Two Sails',
    overview: 'Painters of the long evening, from the skerries to the fells.',
    lotChanges: usual,
  },
  {
    number: 'L10410',
    title: ['Fine Musical Instruments', 'Instruments de musique', '精緻樂器', '精致乐器'],
    type: 'Live',
    place: 'London',
    motifs: ['violin'],
    lots: 24,
    opens: -35 * day,
    starts: -21 * day,
    overview: 'Violins of three schools, with their papers.',
    changes: { showSalesResult: false },
  },
  {
    number: 'HK0411',
    title: ['Modern Ink', 'Encres modernes', '現代水墨', '现代水墨'],
    type: 'Live',
    place: 'Hong Kong',
    motifs: ['ink_painting'],
    lots: 42,
    opens: -75 * day,
    starts: -61 * day,
    overview: 'Mountains, cranes and the white of the paper.',
    lotChanges: usual,
  },
  {
    number: 'N10412',
    title: [
      'Jewels: The Evening Edit',
      'Joyaux : la sélection du soir',
      '珠寶：晚間精選',
      '珠宝：晚间精选',
    ],
    type: 'Timed',
    place: 'New York',
    motifs: ['ring', 'earrings', 'brooch', 'bracelet'],
    lots: 90,
    opens: -7 * day,
    starts: -0.12,
    overview: 'Ninety jewels to wear in the evening. The lots close one by one, a minute apart.',
    lotChanges: usual,
  },
  {
    number: 'P10413',
    title: [
      'Design: Rooms in Colour',
      'Design : intérieurs en couleur',
      '設計：色彩空間',
      '设计：色彩空间',
    ],
    type: 'Timed',
    place: 'Paris',
    motifs: ['chair', 'lamp', 'table', 'rug'],
    lots: 48,
    opens: -6 * day,
    starts: 2.5,
    cover: 'armchairs',
    overview:
      'Chairs that were made for one flat in the rue Visconti, and the lamps that lit them.',
    lotChanges: { ...usual, 4: { augmentedReality: true }, 7: { augmentedReality: true } },
  },
  {
    number: 'N10414',
    title: ['Prints & Multiples', 'Estampes et multiples', '版畫及複製品', '版画及复制品'],
    type: 'Timed',
    place: 'New York',
    motifs: ['print', 'print', 'photograph'],
    lots: 96,
    opens: -3 * day,
    starts: 4 * day,
    cover: 'Paper Moon',
    overview: 'Screenprints, etchings and lithographs for walls of every size.',
    changes: { closingInterval: 'ThirtySeconds' },
    lotChanges: {
      ...usual,
      1: { notices: [framed, shipping] },
      3: { augmentedReality: true },
      4: { videoId: '6301' },
      5: { irrevocableBidder: 'arden' },
      7: { imageCount: 14 },
      8: { imageCount: 0 },
      12: { hidden: true },
      15: { acceptsCrypto: true },
    },
  },
  {
    number: 'L10415',
    title: [
      'Thornbury Court: Two Thousand Lots',
      'Thornbury Court : deux mille lots',
      '索恩伯里莊園：兩千件拍品',
      '索恩伯里庄园：两千件拍品',
    ],
    type: 'Timed',
    place: 'London',
    motifs: [
      'cabinet',
      'table',
      'mirror',
      'candlesticks',
      'teapot',
      'clock',
      'rug',
      'book',
      'chair',
    ],
    lots: 2000,
    opens: -5 * day,
    starts: 6 * day,
    cover: 'bookcase',
    overview:
      'The contents of a house of sixty rooms, from the library steps to the copper pans. Everything that was inside is in the sale.',
    changes: { closingInterval: 'ThirtySeconds' },
    lotChanges: usual,
  },
  {
    number: 'M10416',
    title: ['Everything Without Reserve', 'Tout sans prix de réserve', '無底價拍賣', '无底价拍卖'],
    type: 'Timed',
    place: 'Milan',
    motifs: ['lamp', 'chair', 'abstract', 'sculpture', 'plate'],
    lots: 40,
    opens: -2 * day,
    starts: 3 * day,
    cover: 'lamp',
    overview: 'Forty lots, no reserves: each of them will find a new owner.',
    changes: { enrichedCatalogue: false },
    eachLot: withoutReserve,
  },
  {
    number: 'P10417',
    title: ['Photographs', 'Photographies', '攝影作品', '摄影作品'],
    type: 'Timed',
    place: 'Paris',
    motifs: ['photograph'],
    lots: 54,
    opens: 0.35,
    starts: 8 * day,
    cover: 'Platform',
    overview: 'Streets, stations and one diving tower, in all weathers.',
    lotChanges: usual,
  },
  {
    number: 'L10418',
    title: [
      'Books, Maps & Manuscripts',
      'Livres, cartes et manuscrits',
      '書籍、地圖及手稿',
      '书籍、地图及手稿',
    ],
    type: 'Timed',
    place: 'London',
    motifs: ['book', 'map', 'manuscript'],
    lots: 70,
    opens: 3 * day,
    starts: 13 * day,
    cover: 'Walled City',
    overview: 'Travellers, herbalists and the people who drew the coasts for them.',
    lotChanges: usual,
  },
  {
    number: 'L10419',
    title: [
      'Silver, Clocks & Vertu',
      'Orfèvrerie, horloges et objets de vertu',
      '銀器與鐘錶',
      '银器与钟表',
    ],
    type: 'Timed',
    place: 'London',
    motifs: ['candlesticks', 'clock', 'teapot'],
    lots: 45,
    opens: -10 * day,
    starts: -8,
    overview:
      'Table silver by Penhallick and Dunnaway, with clocks that still strike the quarters.',
    lotChanges: usual,
  },
  {
    number: 'HK0420',
    title: ['Watches Online', 'Montres en ligne', '網上鐘錶拍賣', '网上钟表拍卖'],
    type: 'Timed',
    place: 'Hong Kong',
    motifs: ['watch'],
    lots: 38,
    opens: -20 * day,
    starts: -10 * day,
    overview: 'Thirty-eight wristwatches, all of them running.',
    changes: { hideLotNumbers: true },
  },
  {
    number: 'Z10421',
    title: [
      'Patrons’ Sale: Contemporary',
      'Vente des mécènes : art contemporain',
      '贊助人專場：當代藝術',
      '赞助人专场：当代艺术',
    ],
    type: 'Timed',
    place: 'Zurich',
    motifs: ['abstract', 'sculpture'],
    lots: 22,
    opens: -1 * day,
    starts: 5 * day,
    overview:
      'Given by artists, for the roof of a concert hall. Bidders are approved by the department.',
    changes: { restricted: { date: 0 } },
  },
  {
    number: 'N10422',
    title: ['Courtside', 'Au bord du terrain', '場邊', '场边'],
    type: 'Timed',
    place: 'New York',
    motifs: ['jersey', 'jersey', 'basketball'],
    lots: 34,
    opens: -2 * day,
    starts: 2 * day,
    overview: 'Jerseys and balls from forty seasons, each matched to the game it was in.',
    changes: { autoCharge: true, agreements: ['9a67a491-fffa-4a14-ba35-898c23040a4b'] },
  },
  {
    number: 'D10423',
    title: ['A Season in Dubai', 'Une saison à Dubaï', '杜拜季', '迪拜季'],
    type: 'Timed',
    place: 'Dubai',
    motifs: ['necklace'],
    lots: 0,
    opens: 20 * day,
    starts: 27 * day,
    overview: 'Jewels, watches and carpets. The catalogue is being written and will appear here.',
  },
  {
    number: 'S10424',
    title: [
      'Garden City: Modern Painting',
      'Cité-jardin : peinture moderne',
      '花園城市：現代繪畫',
      '花园城市：现代绘画',
    ],
    type: 'Timed',
    place: 'Singapore',
    motifs: ['landscape', 'seascape', 'abstract'],
    lots: 44,
    opens: -4 * day,
    starts: 20,
    overview: 'Harbours, terraces and heat: painters of the equator and those who came to see it.',
    // The web site also knows sales by addresses that end in an id of this form.
    changes: { id: '5d1f0c1e-8a64-4c5b-9a3e-24c0ffee0424' },
    lotChanges: usual,
  },
  {
    number: 'B10425',
    title: ['South Asian Art', "Art d'Asie du Sud", '南亞藝術', '南亚艺术'],
    type: 'Live',
    place: 'Mumbai',
    motifs: ['abstract', 'portrait', 'sculpture'],
    lots: 40,
    opens: 9 * day,
    starts: 16 * day,
    cover: 'youth',
    overview: 'The first sale of the season in Mumbai.',
  },
  {
    number: 'Q10426',
    title: ['Carpets & Textiles', 'Tapis et textiles', '地毯及織物', '地毯及织物'],
    type: 'Timed',
    place: 'Doha',
    motifs: ['rug'],
    lots: 32,
    opens: -5 * day,
    starts: 9 * day,
    cover: 'carpet',
    overview: 'Court carpets and village rugs, photographed by daylight.',
  },
];

import { imagesOf } from '../media/renditions';
import { notFound, type Handler } from '../http';
import { isPast } from '../saleRooms/programme';
import type { Auction, Lot } from '../store/types';

/** What the editors put on the app's front page: always sales and lots that can be had now. */

const canBeHad = ({ hidden, withdrawn, state }: Lot) => !hidden && !withdrawn && state !== 'Closed';

/** Renditions in the order in which the app knows them: two for phones, the last for tablets. */
const heroPicture = (origin: string, id: string) => ({
  sizes: [
    ...imagesOf(origin, 'hero', id, 1, ['Medium', 'Large']),
    ...imagesOf(origin, 'wide_hero', id, 1, ['ExtraLarge']),
  ].flatMap(({ renditions }) => renditions.map(({ url }) => ({ url }))),
});

/** What stands in a row below a hero is shown in squares, in the last rendition. */
const tilePicture = (origin: string, id: string) => ({
  sizes: imagesOf(origin, 'lot', id, 1, ['Small', 'Medium', 'Large'])[0]!.renditions.map(
    ({ url }) => ({ url }),
  ),
});

const saleItem = (origin: string, { id, title, type, location, imageId }: Auction) => ({
  type: 'auction',
  headline: title,
  subheadline: location,
  tarnelId: id,
  auctionType: type,
  image: tilePicture(origin, imageId),
});

const lotItem = (origin: string, auction: Auction, { id, title, subtitle, imageId }: Lot) => ({
  type: 'lot',
  headline: title,
  subheadline: subtitle ?? '',
  tarnelId: id,
  tarnelId_auction: auction.id,
  auctionType: auction.type,
  image: tilePicture(origin, imageId),
});

/** Only the app gets this feed. */
const heroFeedToken = '5e1f0c7a9b3d48262f7084d1c6ba935e';

export const heroes: Handler = ({ house, request, url: { origin } }) => {
  if (request.headers.get('quorlens-mobile-app') !== heroFeedToken) {
    return Response.json({ message: 'Forbidden', statusCode: 403 }, { status: 403 });
  }
  const sales = [...house.store.auctions.values()]
    .filter((auction) => !isPast(auction) && auction.lots.length > 0)
    .sort((one, other) => one.dates.end - other.dates.end);
  const [first, second] = sales;
  const highlights = (auction: Auction) => auction.lots.filter(canBeHad).slice(0, 4);
  return Response.json({
    message: 'OK',
    statusCode: 200,
    results: {
      heroes: [
        ...(first
          ? [
              {
                hero: { ...saleItem(origin, first), image: heroPicture(origin, first.imageId) },
                additionalContent: {
                  label: 'From the sale',
                  items: highlights(first).map((lot) => lotItem(origin, first, lot)),
                },
              },
            ]
          : []),
        {
          hero: {
            type: 'department',
            headline: 'Time Well Kept',
            subheadline: 'Watches, from pocket to wrist',
            name: 'Watches',
            image: heroPicture(origin, 'watch-orvane-pink-gold-perpetual-calendar-hero'),
          },
          additionalContent: second && {
            label: 'Also on view',
            items: [saleItem(origin, second)],
          },
        },
        {
          hero: {
            type: 'external',
            headline: 'The River in Winter',
            subheadline: 'A painter and one bend of a river',
            linkUrl: `${origin}/site/en/articles/the-river-in-winter`,
            image: heroPicture(origin, 'landscape-the-river-bend-in-first-snow-hero'),
          },
        },
      ],
    },
  });
};

/** A short list beside the heroes. */
export const editorsPicks: Handler = ({ house: { store }, url: { origin } }) => {
  const sales = [...store.auctions.values()].filter((auction) => !isPast(auction));
  const lots = sales.flatMap((auction) =>
    auction.lots
      .filter(canBeHad)
      .slice(2, 3)
      .map((lot) => ({
        id: lot.id,
        type: 'lot',
        headline: lot.title,
        tagline: auction.title,
        secondTagline: auction.location,
        image: imagesOf(origin, 'lot', lot.imageId, 1, ['Small'])[0]!.renditions[0]!.url,
        metadata: { auctionId: auction.id, auctionType: auction.type },
      })),
  );
  const items = [...store.retailItems.values()].slice(0, 2).map((item) => ({
    id: item.id,
    type: 'retailItem',
    headline: item.title,
    tagline: item.creators.map(({ name }) => name).join(', '),
    secondTagline: 'Buy now',
    image: imagesOf(origin, 'item', item.imageId, 1, ['Small'])[0]!.renditions[0]!.url,
    metadata: { slug: item.slug },
  }));
  return Response.json([...lots.slice(0, 4), ...items]);
};

/** What the marketing service says to the app, as the desk has set it. */
export const marketingFlag: Handler = ({ house, params }) => {
  const flag = house.store.marketingFlags.get(params.name!.replace(/\.json$/, ''));
  return flag ? Response.json(flag) : notFound();
};

export const featureFlags: Handler = ({ params }) =>
  Response.json([
    { id: 'some_true_flag', featureFlag: true },
    { id: 'some_false_flag', featureFlag: false },
    { id: 'staging_only_flag', featureFlag: params.environment === 'staging' },
  ]);

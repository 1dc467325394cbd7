import { notFound, routes, type Handler } from '../house/http';
import { pictureOf } from '../house/media/pictures';
import { extentOf } from '../house/media/service';
import { openHouse } from '../house/open';
import { services } from '../house/services';

const plain: Handler = async ({ house, params: { asset = '', id = '', kind = '', size = '' } }) => {
  const found = pictureOf(house.store, asset, id, kind);
  if (!found) return notFound();
  const { width, height } = extentOf(found.asset, size as Parameters<typeof extentOf>[1]);
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">
    <rect width="100%" height="100%" fill="#b8a88a"/></svg>`;
  return new Response(picture, { headers: { 'content-type': 'image/svg+xml' } });
};

const media = routes({
  'GET /dam/image/:asset/:id/:kind/:size': plain,
  'GET *': services.handlers.media!,
});

/** To draw all the pictures that journeys pass takes as long as the journeys themselves. */
const isPlain = process.env.PICTURES === 'plain';
await openHouse(Number(process.env.PORT), {
  handlers: isPlain ? { ...services.handlers, media } : services.handlers,
});

import { lotUrl, saleUrl } from '../addresses';
import { html, Html } from '../html';
import type { Call, Handler } from '../http';
import type { Asset } from '../media/pictures';
import { imagesOf } from '../media/renditions';
import { currentBid, lotOnBlock } from '../saleRooms/book';
import type { Auction, Lot } from '../store/types';
import { missingPage, sitePage } from './layout';

export const addressOf = (auction: Auction) => `/site${saleUrl(auction)}`;
export const lotAddress = (auction: Auction, lot: Lot) => `/site${lotUrl(auction, lot)}`;

export const picture = ({ url }: Call, asset: Asset, id: string, alt: string) => {
  const [image] = imagesOf(url.origin, asset, id, 1, ['Medium']);
  return html`<p><img src="${image!.renditions[0]!.url}" alt="${alt}" /></p>`;
};

const findSale = ({ house, params }: Call): Auction | undefined =>
  [...house.store.auctions.values()].find(
    ({ id, slug }) =>
      id === params.id ||
      (slug.name === params.name && (slug.year === params.year || !params.year)),
  );

const date = (instant: number, timezone: string) =>
  new Date(instant).toLocaleString('en-GB', {
    dateStyle: 'long',
    timeStyle: 'short',
    timeZone: timezone,
  });

const amount = (value: number | undefined, currency: string) =>
  value === undefined ? 'no bids yet' : `${value.toLocaleString('en')} ${currency}`;

const saleFacts = (auction: Auction) =>
  html`<p>
    ${auction.location}, ${date(auction.dates.liveBidding ?? auction.dates.end, auction.timezone)}
  </p>`;

/** The overview of a sale, with the links that the app answers itself. */
export const salePage: Handler = (call) => {
  const auction = findSale(call);
  if (!auction) return missingPage(call);
  const address = addressOf(auction);
  return sitePage(
    call,
    auction.title,
    html`<h1>${auction.title}</h1>
      ${saleFacts(auction)} ${picture(call, 'auction', auction.imageId, auction.title)}
      ${new Html(auction.overview)}
      <p class="row">
        <a class="button" href="${address}?showDetails">Exhibition and sale details</a>
        <a class="button" href="${address}?showConditions">Conditions of sale</a>
      </p>
      <h2>Highlights</h2>
      <ul>
        ${auction.lots
          .filter(({ hidden }) => !hidden)
          .slice(0, 6)
          .map((lot) => html`<li><a href="${lotAddress(auction, lot)}">${lot.title}</a></li>`)}
      </ul>
      <p><a href="${address}">See the whole sale</a></p>
      <p>
        Questions?
        <a href="mailto:enquiries@quorlens.example?subject=${auction.saleNumber}"
          >Write to the department</a
        >
      </p>`,
  );
};

export const lotPage: Handler = (call) => {
  const auction = findSale(call);
  const lot = auction?.lots.find(({ slug, hidden }) => slug === call.params.lot && !hidden);
  if (!auction || !lot) return missingPage(call);
  return sitePage(
    call,
    lot.title,
    html`<h1>${lot.title}</h1>
      ${picture(call, 'lot', lot.imageId, lot.title)}
      <p>${new Html(lot.description)}</p>
      <p>Current bid: ${amount(currentBid(lot), auction.currency)}</p>
      <p><a href="${addressOf(auction)}">${auction.title}</a></p>`,
  );
};

/** The room of a live sale for the browser: its camera, and the lot on the block. */
export const roomPage: Handler = (call) => {
  const auction = findSale(call);
  if (!auction || auction.type !== 'Live') return missingPage(call);
  const lot = lotOnBlock(auction);
  return sitePage(
    call,
    `${auction.title}, auction room`,
    html`<h1>${auction.title}</h1>
      ${saleFacts(auction)}
      <iframe
        src="/stream/?channelId=${auction.liveStream?.streamId}"
        title="The rostrum"
        style="width: 100%; aspect-ratio: 16 / 9; border: 0"
      ></iframe>
      ${
        lot
          ? html`<h2>Lot ${lot.nr}: ${lot.title}</h2>
              <p>${amount(currentBid(lot), auction.currency)}</p>`
          : html`<p>No lot is on the block just now.</p>`
      }
      <p class="quiet">
        To bid on several lots of a parcel at once, speak to the bids department.
      </p>`,
  );
};

/** Some lots have a page in the catalogue of the web site; the app asks before it links there. */
export const cataloguePage: Handler = (call) => {
  const lot = call.house.store.lots.get(call.url.searchParams.get('itemId') ?? '');
  if (!lot?.cataloguePage) return missingPage(call);
  return sitePage(
    call,
    lot.title,
    html`<h1>${lot.title}</h1>
      ${picture(call, 'lot', lot.imageId, lot.title)} ${new Html(lot.cataloguePage)}`,
  );
};

export const retailPage: Handler = (call) => {
  const item = [...call.house.store.retailItems.values()].find(
    ({ slug }) => slug === call.params.slug,
  );
  if (!item) return missingPage(call);
  return sitePage(
    call,
    item.title,
    html`<h1>${item.title}</h1>
      ${picture(call, 'item', item.imageId, item.title)} ${new Html(item.description)}
      <p>${item.price ? amount(item.price, item.currency) : 'Price upon request'}</p>`,
  );
};

export const homePage: Handler = (call) => {
  const coming = [...call.house.store.auctions.values()]
    .filter(({ state }) => state !== 'Closed')
    .sort((one, other) => one.dates.end - other.dates.end);
  return sitePage(
    call,
    'Auctions',
    html`<h1>Coming sales</h1>
      <ul>
        ${coming.map(
          (auction) =>
            html`<li>
              <a href="${addressOf(auction)}">${auction.title}</a>, ${auction.location}
            </li>`,
        )}
      </ul>`,
  );
};

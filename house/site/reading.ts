import { html, type Html } from '../html';
import type { Call, Handler } from '../http';
import { isPast } from '../saleRooms/programme';
import type { Auction, Lot, SitePage } from '../store/types';
import { sitePage } from './layout';
import { addressOf, lotAddress, picture } from './sales';

const words = (slug: string) =>
  slug
    .replace(/\.html$/, '')
    .split(/[-_/]/)
    .filter(Boolean)
    .join(' ');

const day = (instant: number) =>
  new Date(instant).toLocaleDateString('en-GB', { dateStyle: 'long', timeZone: 'UTC' });

/** A slow look along a picture, until somebody asks it to stand still. */
const film = (call: Call, { imageId, title }: SitePage): Html =>
  html`<style>
      .film {
        overflow: hidden;
        aspect-ratio: 16 / 9;
      }
      .film img {
        width: 100%;
        animation: look 40s ease-in-out infinite alternate;
      }
      .paused img {
        animation-play-state: paused;
      }
      @keyframes look {
        from {
          transform: scale(1.7) translate(14%, -4%);
        }
        to {
          transform: scale(1.25) translate(-8%, -30%);
        }
      }
    </style>
    <div class="film" id="film">${picture(call, 'lot', imageId, title)}</div>
    <p><button class="small" id="pause">Pause</button></p>
    <script>
      const button = document.getElementById('pause');
      button.onclick = () => {
        const isPaused = document.getElementById('film').classList.toggle('paused');
        button.textContent = isPaused ? 'Play' : 'Pause';
      };
    </script>`;

const slides = (call: Call, { imageId, title }: SitePage): Html =>
  html`${['', '~2', '~3'].map((view) => picture(call, 'lot', imageId + view, title))}`;

const looks: Partial<Record<SitePage['kind'], typeof film>> = { Video: film, Slideshow: slides };

/** What can be had of the people, the department or the city that a page is about. */
function lotsFor({ house }: Call, { makers, departments, places }: SitePage): [Auction, Lot][] {
  const fits = (auction: Auction, lot: Lot) =>
    makers.length > 0
      ? lot.objects.some(({ creators }) => creators.some(({ name }) => makers.includes(name)))
      : departments.length > 0
        ? departments.includes(lot.department)
        : places.includes(auction.location);
  return [...house.store.auctions.values()]
    .filter((auction) => !isPast(auction))
    .flatMap((auction) =>
      auction.lots
        .filter((lot) => !lot.hidden && !lot.withdrawn && fits(auction, lot))
        .slice(0, 3)
        .map((lot): [Auction, Lot] => [auction, lot]),
    )
    .slice(0, 8);
}

const pastSale = '/site/en/buy/auction/2019/the-orangery-in-autumn';

function written(call: Call, page: SitePage): Html {
  const lots = lotsFor(call, page);
  const { title, line, text, dates, places, phone, imageId } = page;
  return html`<h1>${title}</h1>
    <p class="quiet">${line}</p>
    ${looks[page.kind]?.(call, page) ?? picture(call, 'lot', imageId, title)}
    <p>${text}</p>
    ${dates && html`<p>${day(dates.from)} to ${day(dates.to)}, ${places.join(', ')}</p>`}
    ${phone && html`<p><a href="tel:${phone.replaceAll(' ', '')}">${phone}</a></p>`}
    ${
      lots.length > 0 &&
      html`<h2>In our sales now</h2>
        <ul>
          ${lots.map(
            ([auction, lot]) =>
              html`<li>
                <a href="${lotAddress(auction, lot)}">${lot.title}</a>, in
                <a href="${addressOf(auction)}">${auction.title}</a>
              </li>`,
          )}
        </ul>`
    }
    ${
      page.kind === 'Article' &&
      html`<p>We first wrote about this after <a href="${pastSale}">a sale in 2019</a>.</p>`
    }`;
}

/** Pages that nobody has written: all the legal texts, and sales of long ago. */
function unwritten({ path }: Call, title: string): Html {
  const text = path.includes('/2019/')
    ? 'This sale was held long before the app. Its catalogue is remembered here alone: the app finds no sale behind this address, and shows the page.'
    : 'This text of the house’s web site matters to people with real accounts. The house on your machine has none, so there is nothing to agree to here.';
  return html`<h1>${title}</h1>
    <p>${text}</p>`;
}

/** Articles, people, places and all other pages that are only read. */
export const readingPage: Handler = (call) => {
  const page = call.house.store.pages.get(call.path.replace(/^\/en\/|\/$/g, ''));
  if (page) return sitePage(call, page.title, written(call, page));
  const text = words(/[^/]*(?=\/?$)/.exec(call.path)?.[0] ?? '');
  const title = text.charAt(0).toUpperCase() + text.slice(1);
  return sitePage(call, title, unwritten(call, title));
};

import { saleUrl } from '../addresses';
import { html, type Html } from '../html';
import type { Call, Handler } from '../http';
import { finalPrice } from '../saleRooms/rostrum';
import { bidsOf } from '../saleRooms/ownBids';
import type { Client } from '../store/types';
import { isInApp, sitePage } from './layout';
import { visitorOf } from './visitor';

/**
 * Tells the app around the page that a start page has come, and again that it goes: from there a
 * step back leaves the account. Without a bar of the app's own, the page has the button to close it.
 */
const talkToApp = html`<script>
  const tell = (text) => window.ReactNativeWebView?.postMessage(text);
  // In a browser the app can only listen once the page has loaded.
  addEventListener('load', () => setTimeout(() => tell('startPage')));
  addEventListener('pagehide', () => tell('startPage'));
  document.getElementById('close')?.addEventListener('click', () => tell('close'));
</script>`;

const accountPage =
  (title: string, draw: (client: Client, call: Call) => Html, hasOwnBar = false): Handler =>
  (call) => {
    const { client } = visitorOf(call);
    return sitePage(
      call,
      title,
      html`${isInApp(call) && !hasOwnBar && html`<button class="small" id="close">Close</button>`}
        <h1>${title}</h1>
        ${client ? draw(client, call) : html`<p>Sign in in the app to see this page.</p>`}
        <p class="quiet">
          <a href="/site/en/help/your-account?app=true">Help with your account</a> ·
          <a href="/site/en/articles/the-river-in-winter?openbrowser">Read our stories</a>
        </p>
        ${talkToApp}`,
    );
  };

export const profile = accountPage(
  'Profile',
  ({ title, firstName, lastName, email, accounts }) => html`
    <p>${title} ${firstName} ${lastName}<br />${email}</p>
    <h2>Accounts</h2>
    <ul>
      ${accounts.map(({ id, holderName, status }) => html`<li>${id}, ${holderName} (${status})</li>`)}
    </ul>
  `,
);

export const invoices = accountPage('Invoices', (client, { house }) => {
  const won = bidsOf(house.store, client, 'Won').flatMap(({ bids }) => bids);
  return won.length
    ? html`<table>
        <tr>
          <th>Lot</th>
          <th>Sale</th>
          <th>To pay</th>
        </tr>
        ${won.map(
          ({ lot, auction }) =>
            html`<tr>
              <td>${lot.title}</td>
              <td>${auction.title}</td>
              <td>${finalPrice(lot)?.finalPrice.toLocaleString('en')} ${auction.currency}</td>
            </tr>`,
        )}
      </table>`
    : html`<p>Nothing is open.</p>`;
});

export const viewingRoom = accountPage(
  'Viewing Room',
  ({ firstName, isAssignedToFactSheets }) =>
    isAssignedToFactSheets
      ? html`<p>${firstName}, your specialist has put together three works for you.</p>`
      : html`<p>Your specialist has not sent you anything yet.</p>`,
  true,
);

const tiers: Record<string, string> = { '1': 'Platinum', '2': 'Gold', '3': 'Blue' };

export const programme = accountPage('Preferred', ({ preferredTier }) =>
  preferredTier
    ? html`<p>You are a ${tiers[preferredTier]} member: previews, lounge and a direct line.</p>`
    : html`<p>The programme is by invitation.</p>`,
);

const words = (slug: string) =>
  slug
    .replace(/\.html$/, '')
    .split(/[-_/]/)
    .filter(Boolean)
    .join(' ');

const pastSale = '/site/en/buy/auction/2019/the-orangery-in-autumn';

function article({ house }: Call): Html {
  const [auction] = house.store.auctions.values();
  const address = auction && `/site${saleUrl(auction)}`;
  const lot = auction?.lots[0];
  return html`<p>
      Anyone who has waited for a sale to begin knows the minute before: the room is full, the
      catalogue is open at the lot, and nothing can be done any more.
    </p>
    <p>
      Of the works in <a href="${address}">${auction?.title}</a>, one stays in mind:
      <a href="${address}/${lot?.slug}">${lot?.title}</a>. It hung in a corridor for sixty years,
      and nobody had looked at its back until <a href="${pastSale}">a sale in 2019</a>.
    </p>`;
}

const parcelBidding = () =>
  html`<p>
      Some lots are offered as a parcel: several cases of the same wine, say, that come up one after
      the other. Whoever wins the first may take further lots of the parcel at the same price.
    </p>
    <p>
      When you leave a bid on such a lot, tell us how many lots you would like in total. Your
      maximum holds for each lot, so the most that you can spend is your maximum times the number of
      lots, with the premiums. What the winner leaves is offered next, and everybody can bid on it.
    </p>`;

/** What is to be read, by the section of the site or the page's own name. */
const readings: Record<string, (call: Call) => Html> = {
  articles: article,
  'parcel-bidding': parcelBidding,
  '2019': () =>
    html`<p>
      This sale was held long before the app. Its catalogue is remembered here alone: the app finds
      no sale behind this address, and shows the page.
    </p>`,
};

const legalText = () =>
  html`<p>
    This text of the house’s web site matters to people with real accounts. The house on your
    machine has none, so there is nothing to agree to here.
  </p>`;

/** Articles, legal texts and all other pages that are only read. */
export const readingPage: Handler = (call) => {
  const [, section = '', slug = section] = /([^/]*)\/([^/]*)$/.exec(call.path) ?? [];
  const text = words(slug);
  const title = text.charAt(0).toUpperCase() + text.slice(1);
  const body = (readings[section] ?? readings[slug] ?? legalText)(call);
  return sitePage(
    call,
    title,
    html`<h1>${title}</h1>
      ${body}`,
  );
};

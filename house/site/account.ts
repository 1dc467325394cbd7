import { html, type Html } from '../html';
import type { Call, Handler } from '../http';
import { bidsOf } from '../saleRooms/ownBids';
import { isPast } from '../saleRooms/programme';
import { finalPrice } from '../saleRooms/rostrum';
import type { Client } from '../store/types';
import { isInApp, sitePage } from './layout';
import { picture } from './sales';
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

/** Without a bar of the app's own there is no other way back from here. */
export const accountHelp: Handler = (call) =>
  sitePage(
    call,
    'Your account',
    html`${isInApp(call) && html`<button class="small" id="back">Back</button>`}
      <h1>Your account</h1>
      <p>
        Your profile holds the accounts with which you bid. What you have won stands under Invoices
        until it is paid.
      </p>
      <script>
        document
          .getElementById('back')
          ?.addEventListener('click', () => window.ReactNativeWebView?.postMessage('goBack'));
      </script>`,
  );

/** The first lot of each of three sales to come. */
const worksToView = ({ house }: Call) =>
  [...house.store.auctions.values()]
    .filter((auction) => !isPast(auction))
    .slice(0, 3)
    .flatMap(({ lots }) => lots.slice(0, 1));

/** The app replaces the window's function by its own, and shows arrows as soon as it hears of a way. */
const tellOfWays = html`<script>
  addEventListener('load', () => {
    const [{ type }] = performance.getEntriesByType('navigation');
    const isWork = /d$/.test(location.pathname);
    setTimeout(() => {
      if (isWork) postMessage('canGoBack');
      else if (type === 'back_forward') postMessage('canGoForward');
    });
  });
</script>`;

export const viewingRoom = accountPage(
  'Viewing Room',
  ({ firstName, isAssignedToFactSheets }, call) => {
    if (!isAssignedToFactSheets) {
      return html`<p>Your specialist has not sent you anything yet.</p>`;
    }
    const works = worksToView(call);
    const work = works[Number(call.params.work) - 1];
    return html`${
      work
        ? html`<h2>${work.title}</h2>
            ${picture(call, 'lot', work.imageId, work.title)}`
        : html`<p>${firstName}, your specialist has put together three works for you.</p>
            <ul>
              ${works.map(
                ({ title }, index) =>
                  html`<li>
                    <a href="/site/my-account/viewing-room/${index + 1}?app=true">${title}</a>
                  </li>`,
              )}
            </ul>`
    }
    ${tellOfWays}`;
  },
  true,
);

const tiers: Record<string, string> = { '1': 'Platinum', '2': 'Gold', '3': 'Blue' };

export const programme = accountPage('Preferred', ({ preferredTier }) =>
  preferredTier
    ? html`<p>You are a ${tiers[preferredTier]} member: previews, lounge and a direct line.</p>`
    : html`<p>The programme is by invitation.</p>`,
);

import { html, page, type Html } from '../html';
import type { Call } from '../http';
import { visitorOf } from './visitor';

/** The app's own screens ask for a page without what a browser needs around it. */
export const isInApp = ({ url }: Call): boolean =>
  ['app', 'app_version', 'hideHeader'].some((name) => url.searchParams.has(name));

/**
 * A page of the house's web site. Where the app shows it as it is for browsers, it hides the header,
 * the footer and the two notices by the classes and ids that they have here.
 */
export function sitePage(call: Call, title: string, body: Html, status?: number): Response {
  return page(isInApp(call) ? body : withFrame(call, body), { title, status });
}

export const missingPage = (call: Call): Response =>
  sitePage(
    call,
    'Not found',
    html`<h1>This page has moved on</h1>
      <p>
        What stood here is no longer shown. Perhaps it has found a new home:
        <a href="/site/en/auctions/calendar">see what is on now</a>.
      </p>`,
    404,
  );

function withFrame(call: Call, body: Html): Html {
  const { client, by } = visitorOf(call);
  return html`<header class="PageHeader Page-header">
      <a class="logo" href="/site">Quorlen’s</a>
      <p class="row">
        <a href="/site/en/auctions/calendar">Auctions</a>
        <a href="/site/en/articles/the-river-in-winter">Stories</a>
        <a href="/site/my-account/profile">My account</a>
      </p>
    </header>
    <div id="NotificationOverlay" class="note">Bid from your telephone: get the app.</div>
    ${body}
    <p class="quiet" id="identity">
      ${
        client
          ? `You are ${client.firstName} ${client.lastName}, known by ${by}.`
          : 'You are not signed in.'
      }
    </p>
    <footer class="QuorlensFooter AmpFooter">
      <p class="row quiet">
        <a href="/site/en/privacy-policy">Privacy</a>
        <a href="/site/en/terms-conditions.html">Terms</a>
        <a href="mailto:enquiries@quorlens.example">Write to us</a>
      </p>
    </footer>
    <div id="ConsentManagerTarget" class="note">This site keeps one cookie, for signing in.</div>`;
}

import { html } from '../html';
import type { Handler } from '../http';
import { sitePage } from './layout';

/** The app's page in a phone's store. */
export const storePage: Handler = (call) => {
  const store = call.path.endsWith('play-store') ? 'Play Store' : 'App Store';
  const isReview = call.url.searchParams.get('action') === 'write-review';
  return sitePage(
    call,
    `Quorlen’s in the ${store}`,
    html`<h1>Quorlen’s</h1>
      <p class="quiet">Auctions, wherever you are. In the ${store}, free of charge</p>
      ${
        isReview
          ? html`<p>This is where clients write what they think of the app.</p>`
          : html`<p>This is where phones get the newest version of the app.</p>`
      }
      <p>On this machine, it is what the house opens: <a href="/">to the app</a>.</p>`,
  );
};

import { clientFields } from '../desk/clientFields';
import { html, type Html } from '../html';
import { isAppOrigin, readBody, type Call, type Handler } from '../http';
import { isPassword } from '../identity/passwords';
import { sessionCookie } from '../identity/sessionCookie';
import type { Client } from '../store/types';
import { sitePage } from './layout';
import { visitorOf } from './visitor';

const exitPath = '/site/app/exit-transactional/index.html';

const leave = (location: string, headers?: HeadersInit) =>
  new Response(null, { status: 303, headers: { ...headers, location } });

/** The address to end at: one of the app's own, else the usual exit. It may come encoded twice. */
function endOf({ url }: Call): string {
  const asked = url.searchParams.get('redirect') ?? '';
  const address = /^https?%3A/i.test(asked) ? decodeURIComponent(asked) : asked;
  return isAppOrigin(address, url) ? address : exitPath;
}

function withoutRefusal(url: URL): string {
  const page = new URL(url);
  page.searchParams.delete('refused');
  return page.pathname + page.search;
}

/** The house keeps no card numbers. */
const textsOf = (fields: Record<string, unknown> = {}) =>
  Object.fromEntries(
    Object.entries(fields).flatMap(([name, value]) =>
      typeof value === 'string' && name !== 'card' ? [[name, value]] : [],
    ),
  );

/** Forms for clients: who is unknown here signs in on the spot. */
const clientForm =
  (
    /** `values`: what had been filled in when the form was refused. */
    draw: (
      call: Call,
      client: Client,
      values: Record<string, string>,
    ) => { title: string; body: Html },
    /** Leads on, or tells what is missing. */
    accept: (call: Call, client: Client, fields: Record<string, unknown>) => string | Response,
  ): Handler =>
  async (call) => {
    const { house, request, url } = call;
    const fields = request.method === 'POST' ? await readBody(request) : undefined;
    const { client } = visitorOf(call);
    const refusal = house.refusals.of(url);
    const alarm = refusal?.error && html`<p class="alarm">${refusal.error}</p>`;
    if (!client) {
      // What was filled in before the session ended waits until the client is back.
      const values = refusal?.values;
      const known = [...house.store.clients.values()].find(({ email }) => email === fields?.email);
      if (known && !known.deleted && isPassword(String(fields?.password), known.passwordHash)) {
        const next = values ? house.refusals.refuse(url, { values }) : leave(withoutRefusal(url));
        next.headers.append('set-cookie', sessionCookie(house.identity.openSession(known.id)));
        return next;
      }
      if (fields?.password !== undefined) {
        const error = 'That e-mail address and password do not belong together.';
        return house.refusals.refuse(url, { error, values });
      }
      if (fields) {
        const error = 'You are no longer signed in. What you have filled in is kept.';
        return house.refusals.refuse(url, { error, values: textsOf(fields) });
      }
      return sitePage(
        call,
        'Sign in',
        html`<h1>Please sign in</h1>
          ${alarm}
          <form method="post">
            <label>E-mail address <input name="email" type="email" required /></label>
            <label>Password <input name="password" type="password" required /></label>
            <button class="main">Sign in</button>
          </form>`,
      );
    }
    const answer = fields && accept(call, client, fields);
    if (answer instanceof Response) return answer;
    if (answer) return house.refusals.refuse(url, { error: answer, values: textsOf(fields) });
    const { title, body } = draw(call, client, refusal?.values ?? {});
    return sitePage(
      call,
      title,
      html`<h1>${title}</h1>
        ${alarm}
        <form method="post">${body}</form>`,
    );
  };

const field = (label: string, name: string, value = '') =>
  html`<label>${label} <input name="${name}" value="${value}" required /></label>`;

const hasAll = (fields: Record<string, unknown>, ...names: string[]) =>
  names.every((name) => typeof fields[name] === 'string' && fields[name].trim());

/** Nothing but their details keeps these from bidding. */
const lacksDetails = ({ status }: Client): boolean =>
  status.kind === 'Basic' ||
  (status.kind === 'Downgraded' && status.reason === 'MissingInformation');

/** Turns a client who may only look into one who may bid. */
const completeProfile = clientForm(
  (call, { firstName, lastName }, { holderName = `${firstName} ${lastName}`, ...values }) => ({
    title: 'Complete your profile',
    body: html`<p>We need a few details before you can bid.</p>
      ${field('Name on the account', 'holderName', holderName)}
      ${field('Telephone', 'phone', values.phone)} ${field('Address', 'address', values.address)}
      ${field('City', 'city', values.city)}
      <label class="check"
        ><input type="checkbox" name="terms" required /> I accept the conditions of business.</label
      >
      <p><button class="main">Finish registration</button></p>
      <p><a href="${endOf(call)}">Not now</a></p>
      <p class="quiet">
        You may be asked for an identity document:
        <a href="/site/en/help/how-to-upload-id">how to upload it</a>. Or call us:
        <a href="tel:+12125550102">+1 212 555 0102</a>.
      </p>`,
  }),
  (call, client, fields) => {
    if (!hasAll(fields, 'holderName', 'phone', 'address', 'city', 'terms')) {
      return 'Please fill in every field and accept the conditions.';
    }
    if (lacksDetails(client)) {
      client.status = { kind: 'Transactional' };
      for (const account of client.accounts) account.mayBid = true;
    }
    if (!client.accounts.length) {
      client.accounts.push({
        id: String(600_000 + call.house.store.clients.size),
        holderName: String(fields.holderName),
        mayBid: true,
        status: 'Active',
        paymentLocations: [],
      });
    }
    call.house.store.announce({ kind: 'client', clientId: client.id });
    return leave(endOf(call));
  },
);

/** "New York" of "NEW_YORK". */
const cityOf = ({ url }: Call) =>
  (url.searchParams.get('saleLocation') ?? '')
    .toLowerCase()
    .split('_')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

/** A card for the purchases of an account in one city. */
const addPaymentMethod = clientForm(
  (call, _client, values) => ({
    title: 'Add a payment method',
    body: html`<p>
        Purchases in ${cityOf(call)} with account ${call.url.searchParams.get('accountId')} are
        charged to this card.
      </p>
      ${field('Name on the card', 'name', values.name)} ${field('Card number', 'card')}
      <p class="quiet">This house keeps no card numbers: any number will do.</p>
      <p><button class="main">Save</button></p>
      <p><a href="${endOf(call)}">Not now</a></p>`,
  }),
  (call, client, fields) => {
    const { searchParams } = call.url;
    const account = client.accounts.find(({ id }) => id === searchParams.get('accountId'));
    if (!account) return 'This account is not yours.';
    if (!hasAll(fields, 'name', 'card')) return 'Please fill in both fields.';
    account.paymentLocations.push(searchParams.get('saleLocation') ?? '');
    call.house.store.announce({ kind: 'client', clientId: client.id });
    return leave(endOf(call));
  },
);

export const register: Handler = (call) =>
  call.url.searchParams.has('saleLocation') ? addPaymentMethod(call) : completeProfile(call);

/** After signing up: the sign-in goes on where it stopped once the client has agreed. */
export const consent: Handler = async (call) => {
  const { request, url } = call;
  const next = url.searchParams.get('next') ?? '';
  if (request.method === 'POST') {
    const { client } = visitorOf(call);
    if (client) client.hasToAgree = false;
    return leave(next.startsWith('/identity/authorize?') ? next : exitPath);
  }
  return sitePage(
    call,
    'Before you begin',
    html`<h1>Before you begin</h1>
      <form method="post">
        <label class="check"
          ><input type="checkbox" name="terms" required />
          <span
            >I accept the <a href="/site/en/terms-conditions.html?app=true">terms</a> and the
            <a href="/site/en/privacy-policy?app=true">privacy policy</a>.</span
          ></label
        >
        <label class="check"
          ><input type="checkbox" name="news" /> Write to me about sales that I may like.</label
        >
        <p><button class="main">Continue</button></p>
      </form>`,
  );
};

export const exitPage: Handler = (call) =>
  sitePage(
    call,
    'Thank you',
    html`<h1>Thank you</h1>
      <p>You can go back to the app.</p>`,
  );

/** Where the upload ends: the app's own scheme, which no server may redirect to. */
function appEnd({ url }: Call): string {
  const end = url.searchParams.get('redirect') ?? '';
  return end.startsWith('quorlens://') || isAppOrigin(end, url) ? end : '/site';
}

/** The house accepts every document at once. The desk can still say otherwise. */
const uploadForm = clientForm(
  (call) => ({
    title: 'Upload an identity document',
    body: html`<p>A passport, an identity card or a driving licence.</p>
      <label>Photograph of the document <input type="file" name="document" required /></label>
      <p class="quiet">Only the name of the file leaves your device.</p>
      <p><button class="main">Upload</button></p>
      <p><a href="${appEnd(call)}">Not now</a></p>`,
  }),
  (call, client, fields) => {
    if (!hasAll(fields, 'document')) return 'Choose a file first.';
    clientFields.document!(client, 'valid');
    call.house.store.announce({ kind: 'client', clientId: client.id });
    const thanks = new URL(call.url);
    thanks.searchParams.set('uploaded', 'yes');
    return leave(thanks.pathname + thanks.search);
  },
);

const uploadThanks: Handler = (call) =>
  sitePage(
    call,
    'Thank you',
    html`<h1>Thank you</h1>
      <p>Your document is accepted.</p>
      <p><a class="button main" id="back" href="${appEnd(call)}">Back to the app</a></p>
      <script>
        // A browser follows the app's scheme only as a link that the app itself can watch.
        setTimeout(() => document.getElementById('back').click(), 1500);
      </script>`,
  );

export const identityUpload: Handler = (call) =>
  call.url.searchParams.has('uploaded') ? uploadThanks(call) : uploadForm(call);

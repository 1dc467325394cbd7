import { html, page, type Html } from '../html';
import type { Store } from '../store/store';
import { demoPassword } from './passwords';
import { textsFor } from './texts';

export type Form = {
  locale: string;
  /** The app draws the house's name above the page itself. */
  isInApp: boolean;
  /** Why it was refused. */
  error?: string;
  values?: Record<string, string>;
  /** The address of the sign-up page on the sign-in page, and the other way round. */
  otherTab: string;
};

const field = (label: string, name: string, { values }: Form, rest: Html = html``) =>
  html`<label>${label}<input name="${name}" value="${values?.[name]}" required ${rest} /></label>`;

const frame = (form: Form, title: string, body: Html) => {
  const texts = textsFor(form.locale);
  return page(
    html`${!form.isInApp && html`<span class="logo">Quorlen’s</span>`}
      <h1>${title}</h1>
      ${form.error && html`<p class="alarm" role="alert">${form.error}</p>`} ${body}
      <p class="row quiet">
        <a href="/site/en/privacy-policy?app=true">${texts.privacy}</a>
      </p>`,
    { title, language: form.locale, width: 'narrow' },
  );
};

export function signInPage(store: Store, form: Form): Response {
  const texts = textsFor(form.locale);
  const clients = [...store.clients.values()].filter((client) => client.kind && !client.deleted);
  return frame(
    form,
    texts.signIn,
    // The script comes first: a hasty hand chooses before the browser has read the page to its end.
    html`<script>
        const form = () => document.getElementById('sign-in');
        addEventListener('click', ({ target }) => {
          const choice = target.closest('[data-email]');
          if (!choice) return;
          form().email.value = choice.dataset.email;
          form().password.value = choice.closest('.choices').dataset.password;
          form().querySelector('button').focus();
          form().scrollIntoView({ block: 'center' });
        });
        addEventListener('message', (event) => event.data === 'reset' && form().reset());
      </script>
      <form method="post" id="sign-in">
        ${field(texts.email, 'email', form, html`type="email" autocomplete="username"`)}
        ${field(
          texts.password,
          'password',
          form,
          html`type="password" autocomplete="current-password"`,
        )}
        <p><button class="main">${texts.signIn}</button></p>
      </form>
      <p>${texts.noAccount} <a href="${form.otherTab}">${texts.createAccount}</a></p>
      <h2>Clients of this house</h2>
      <p class="quiet">
        This house stands on your own machine, and its clients are invented. Choose one to fill in
        the form; every password is “${demoPassword}”.
      </p>
      <ul class="choices" data-password="${demoPassword}">
        ${clients.map(
          ({ email, firstName, lastName, kind }) =>
            html`<li>
              <button type="button" data-email="${email}">
                <b>${firstName} ${lastName}</b><span class="quiet">${kind}</span>
              </button>
            </li>`,
        )}
      </ul>`,
  );
}

export function signUpPage(form: Form): Response {
  const texts = textsFor(form.locale);
  return frame(
    form,
    texts.createAccount,
    html`<form method="post">
        ${field(texts.title, 'title', form)} ${field(texts.firstName, 'firstName', form)}
        ${field(texts.lastName, 'lastName', form)}
        ${field(texts.email, 'email', form, html`type="email" autocomplete="username"`)}
        ${field(
          texts.password,
          'password',
          form,
          html`type="password" autocomplete="new-password" minlength="8"`,
        )}
        <p><button class="main">${texts.createAccount}</button></p>
      </form>
      <p>${texts.haveAccount} <a href="${form.otherTab}">${texts.signIn}</a></p>`,
  );
}

const app = document.title;

/** What the page in front is called by those who hear it, too. */
const headingInFront = () =>
  [...document.querySelectorAll('h1, h2, h3')].find(
    (heading) =>
      !heading.closest('[inert]') && heading.checkVisibility({ visibilityProperty: true }),
  )?.textContent ?? undefined;

/** Browsers show the page's name at the tab, and screen readers begin with it. */
export function nameWindow(page = headingInFront()): void {
  document.title = page && page !== app ? `${page} – ${app}` : app;
}

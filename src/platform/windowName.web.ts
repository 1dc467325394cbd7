const app = document.title;

/** Browsers show the page's name at the tab, and screen readers begin with it. */
export function nameWindow(page: string | undefined): void {
  document.title = page && page !== app ? `${page} – ${app}` : app;
}

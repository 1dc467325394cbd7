let count = 0;

/** In a browser a dialog or page without a label goes by its heading, also by one that comes later. */
export function nameByHeading(element: HTMLElement, label: string | undefined): () => void {
  if (label) {
    element.setAttribute('aria-label', label);
    return () => element.removeAttribute('aria-label');
  }
  const look = () => {
    const heading = element.querySelector('h1, h2, h3');
    if (!heading) return;
    heading.id ||= `heading-${(count += 1)}`;
    element.setAttribute('aria-labelledby', heading.id);
  };
  look();
  const watch = new MutationObserver(look);
  watch.observe(element, { childList: true, subtree: true });
  return () => {
    watch.disconnect();
    element.removeAttribute('aria-labelledby');
  };
}

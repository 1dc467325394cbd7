/** In a browser, gives the focus to a part of the page as a whole, until something in it takes it. */
export function focusWhole(part: HTMLElement): void {
  part.tabIndex = -1;
  part.style.outline = '0';
  part.focus({ preventScroll: true });
  // Else a click beside all controls would bring the focus back here, where keys scroll no list.
  const leave = () => part.removeAttribute('tabindex');
  part.addEventListener('blur', leave, { once: true });
  part.addEventListener('pointerdown', leave, { once: true });
}

/**
 * While `part` has the focus as a whole, keys still mean a place in it: Tab leads on from there, and arrows
 * scroll the list around it.
 */
function leadOnFrom(place: Range, part: HTMLElement): void {
  const lead = ({ code, target }: KeyboardEvent) => {
    // Not the space bar: it may still be held from the button.
    if (target !== part || !/^(Tab|Arrow|Page|Home|End)/.test(code)) return;
    const start = document.createElement('span');
    start.style.position = 'absolute';
    start.tabIndex = -1;
    place.insertNode(start);
    start.focus({ preventScroll: true });
    // As soon as all have heard the key, the browser has done with it.
    setTimeout(() => start.remove());
  };
  part.addEventListener('keydown', lead);
  part.addEventListener('blur', () => part.removeEventListener('keydown', lead), { once: true });
}

/** It has left the page, or can't have the focus while it is at work. */
export const isGone = (element: Element): boolean =>
  !element.isConnected || element.matches(':disabled');

/**
 * Notes where the focus is before a dialog takes it. The function that this gives leads it back: to the
 * same button or, if that has gone meanwhile, to what stood around it.
 */
export function noteFocus(): () => void {
  const focused = document.activeElement;
  const places: HTMLElement[] = [];
  for (let around = focused; around instanceof HTMLElement; around = around.parentElement)
    places.push(around);
  // It stays there when the button goes, with or without its surroundings.
  const place = document.createRange();
  if (focused?.parentNode) place.setStartBefore(focused);
  return () => {
    for (const part of places.filter((each) => !isGone(each))) {
      // Lists take the focus, too, but under no name, and only as long as they scroll.
      if (part !== focused && !part.matches('[tabindex], [role=group]')) continue;
      part.focus({ preventScroll: true });
      if (document.activeElement !== part && part.getAttribute('role') === 'group')
        focusWhole(part);
      if (document.activeElement !== part) continue;
      if (part !== focused) leadOnFrom(place, part);
      return;
    }
  };
}

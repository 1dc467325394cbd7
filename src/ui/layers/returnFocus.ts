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
 * Notes where the focus is before a dialog takes it. The function that this gives leads it back: to the
 * same button or, if that has gone meanwhile, to what stood around it.
 */
export function noteFocus(): () => void {
  const places: HTMLElement[] = [];
  let around = document.activeElement;
  for (; around instanceof HTMLElement; around = around.parentElement) places.push(around);
  return () => {
    for (const place of places.filter(({ isConnected }) => isConnected)) {
      place.focus({ preventScroll: true });
      if (document.activeElement === place) return;
      if (place.getAttribute('role') === 'group') return focusWhole(place);
    }
  };
}

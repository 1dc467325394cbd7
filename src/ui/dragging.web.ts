import { onlyOn } from './swiping';

/** How far the mouse moves before that is a drag and no press. */
const slop = 6;

/** Whether a press on this begins something of its own. */
const isTaken = (element: Element) => element.matches('input, textarea, select, [contenteditable]');

function rowAround(element: Element | null): HTMLElement | undefined {
  for (let each = element; each && !isTaken(each); each = each.parentElement) {
    const isWide = each.scrollWidth > each.clientWidth + 1;
    if (isWide && /auto|scroll/.test(getComputedStyle(each).overflowX)) return each as HTMLElement;
  }
  return undefined;
}

/** To be called as a drag ends: the browser still takes the release for a press on what lies there. */
export function endDrag(): void {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
}

/** Lets go of a row: it glides on a little, and one that is turned by pages comes to rest on one. */
function release(row: HTMLElement, speed: number): void {
  const isPaged = row.dataset.snap !== undefined;
  const aim = row.scrollLeft + speed * 150;
  const page = row.clientWidth;
  const left = isPaged ? Math.round(aim / page) * page : aim;
  // The toolkit puts a `scrollTo` of its own on the elements of its lists, which knows no "left".
  row.scroll({ left, behavior: 'smooth' });
  if (!isPaged) return;
  // Put back at once, it would have the row jump to its place.
  const restore = () => {
    row.style.scrollSnapType = row.dataset.snap ?? '';
    delete row.dataset.snap;
  };
  row.addEventListener('scrollend', restore, { once: true });
  setTimeout(restore, 600);
}

/** Once a row has left its beginning, it can be pulled both ways. Only rows have such a style. */
function allowWayBack({ target }: Event): void {
  const { style, scrollLeft } = target as HTMLElement;
  if (style?.overscrollBehaviorX) style.touchAction = scrollLeft > 0 ? 'auto' : onlyOn;
}

/** The mouse drags whatever scrolls sideways, in the whole app, as a finger would. */
export function letRowsBeDragged(): void {
  window.addEventListener('scroll', allowWayBack, { capture: true, passive: true });
  window.addEventListener('pointerdown', (down) => {
    if (down.pointerType !== 'mouse' || down.button !== 0) return;
    const row = rowAround(down.target as Element);
    if (!row) return;
    const start = row.scrollLeft;
    let isDragging = false;
    let last = { x: down.clientX, time: down.timeStamp, speed: 0 };

    const watch = new AbortController();
    const options = { signal: watch.signal, capture: true };
    const move = (event: PointerEvent) => {
      const distance = down.clientX - event.clientX;
      if (!isDragging && Math.abs(distance) < slop) return;
      if (!isDragging && getComputedStyle(row).scrollSnapType !== 'none') {
        row.dataset.snap ??= row.style.scrollSnapType;
        row.style.scrollSnapType = 'none';
      }
      isDragging = true;
      row.scrollLeft = start + distance;
      const time = Math.max(1, event.timeStamp - last.time);
      last = { x: event.clientX, time: event.timeStamp, speed: (last.x - event.clientX) / time };
    };
    const end = (event: PointerEvent) => {
      watch.abort();
      if (!isDragging) return;
      endDrag();
      release(row, event.timeStamp - last.time > 50 ? 0 : last.speed);
    };
    window.addEventListener('pointermove', move, options);
    window.addEventListener('pointerup', end, options);
    window.addEventListener('pointercancel', end, options);
    // Neither the texts nor the pictures of the row are what the client wants to take along.
    window.addEventListener('selectstart', (event) => event.preventDefault(), options);
    window.addEventListener('dragstart', (event) => event.preventDefault(), options);
  });
}

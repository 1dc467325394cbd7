import { isGone, noteFocus } from './layers/returnFocus';

/**
 * Buttons go by themselves, when a lot closes or the client has signed out, and one that is at work is
 * disabled. Browsers then leave the focus to nobody, and screen readers lose their place. Here what stood
 * around the button takes it, and the next Tab leads on from where the button was. The next one doesn't get
 * the focus by itself: a key that is still held would press it.
 */
export function keepFocus(): () => void {
  let focused: Element | undefined;
  let returnFocus = () => {};
  const observer = new MutationObserver(() => {
    const { activeElement } = document;
    const isLost = !activeElement || activeElement === document.body || activeElement === focused;
    if (focused && isGone(focused) && isLost) returnFocus();
  });
  const forget = () => {
    observer.disconnect();
    focused = undefined;
  };

  const follow = ({ target }: Event) => {
    forget();
    if (!(target instanceof HTMLElement)) return;
    focused = target;
    returnFocus = noteFocus();
    observer.observe(target, { attributeFilter: ['disabled'] });
    // Whatever around it goes takes it along.
    for (let around = target.parentElement; around; around = around.parentElement)
      observer.observe(around, { childList: true });
  };
  /** Who leaves by themselves, with a click beside all buttons, wants to be nowhere. */
  const leave = ({ target }: Event) =>
    void setTimeout(() => {
      if (focused === target && document.activeElement !== target && !isGone(target as Element))
        forget();
    });

  document.addEventListener('focusin', follow);
  document.addEventListener('focusout', leave);
  return () => {
    forget();
    document.removeEventListener('focusin', follow);
    document.removeEventListener('focusout', leave);
  };
}

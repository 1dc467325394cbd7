import { goBack } from './backChain';

/** Where a page takes text. In a dialog one press closes that, whatever is being typed. */
const textField = 'input:not([type="checkbox"]), textarea';
const isTyping = (element: Partial<Element> | null) =>
  element?.matches?.(textField) && !element.closest?.('[role="dialog"]');

/**
 * In a browser the Escape key is the back button (the browser's own belongs to its history). As on a
 * phone, the first press ends the typing.
 */
export function listenToBackButton(): () => void {
  const listener = (event: KeyboardEvent) => {
    if (event.key !== 'Escape' || event.defaultPrevented || event.isComposing) return;
    if (isTyping(event.target as Element | null)) (event.target as HTMLElement).blur();
    else if (goBack()) event.preventDefault();
  };
  // The toolkit's text fields keep the keys from whoever is asked after them.
  document.addEventListener('keydown', listener, { capture: true });
  return () => document.removeEventListener('keydown', listener, { capture: true });
}

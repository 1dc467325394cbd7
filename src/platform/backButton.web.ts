import { goBack } from './backChain';

/** In a browser the Escape key is the back button (the browser's own belongs to its history). */
export function listenToBackButton(): () => void {
  const listener = (event: KeyboardEvent) => {
    if (event.key === 'Escape' && !event.defaultPrevented && goBack()) event.preventDefault();
  };
  document.addEventListener('keydown', listener);
  return () => document.removeEventListener('keydown', listener);
}

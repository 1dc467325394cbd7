/** Links of the app's own scheme reach the same listeners, whether the system or the app sends them. */
export const appScheme = 'quorlens://';

const listeners = new Set<(url: string) => void>();

export function onOwnLink(listener: (url: string) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Hands an address to the app's link listeners, as the system would. */
export function deliverLink(url: string): void {
  for (const listener of [...listeners]) listener(url);
}

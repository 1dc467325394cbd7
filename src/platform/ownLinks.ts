import { createListeners } from './listeners';

/** Links of the app's own scheme reach the same listeners, whether the system or the app sends them. */
export const appScheme = 'quorlens://';

const links = createListeners<[url: string]>();

export const onOwnLink = links.add;

/** Hands an address to the app's link listeners, as the system would. */
export const deliverLink = links.emit;

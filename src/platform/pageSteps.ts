import { createListeners } from './listeners';

/**
 * Told when a web page is closed that has gone on by itself, and how often: a browser keeps these
 * steps in the window's history, where they lead nowhere any more.
 */
export const pageStepsLeft = createListeners<[left: number]>();

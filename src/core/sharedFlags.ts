import { observable } from './stores/observable';

/** What screens of different features tell each other without opening one another; unset at each start. */

/** The notice that only the store has the next version was shown. */
export const hasSeenNativeUpdateAlert = observable(false);

/** Home is to show its Browse page, and clears this as it does. */
export const isBrowseOpened = observable(false);

/** A client is being shown around: home offers nothing else meanwhile. */
export const navToOnboarding = observable(false);

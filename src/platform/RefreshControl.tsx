/** Pulling a list down loads it anew; in a browser a small button in its corner does. */
export { RefreshControl } from 'react-native';

/** How much room that button takes at the end of a list's first words. */
export const refreshButtonRoom: number = 0;

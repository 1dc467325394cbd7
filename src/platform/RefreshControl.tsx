/** Pulling a list down loads it anew; in a browser a small button in its corner does. */
export { RefreshControl } from 'react-native';

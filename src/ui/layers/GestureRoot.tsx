/** On phones, gestures are only recognised inside such a view. */
export { GestureHandlerRootView as GestureRoot } from 'react-native-gesture-handler';

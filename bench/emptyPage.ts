import { createElement } from 'react';
import { AppRegistry, View } from 'react-native';

/** What the framework alone costs: the measure of the app's first download. */
function EmptyPage() {
  return createElement(View, { testID: 'empty' });
}

AppRegistry.registerComponent('empty', () => EmptyPage);
AppRegistry.runApplication('empty', { rootTag: document.getElementById('root') });

import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { color } from '../theme';

/** Covers a web page until it is there. */
export const WebViewLoadingIndicator = () => (
  <View style={styles.layer} testID="webview-loading-indicator-id">
    <ActivityIndicator
      size="large"
      color={color.grey60}
      accessibilityLabel={StringConstants.loading()}
    />
  </View>
);

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.white,
  },
});

import { StyleSheet, View } from 'react-native';
import { color } from '@/ui/theme';
import { RingSpinner } from './RingSpinner';

export const IdUploadLoadingOverlay = () => (
  <View style={styles.layer} testID="webview-loading-indicator-id">
    <RingSpinner />
  </View>
);

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    inset: 0,
    top: 35,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.white,
  },
});

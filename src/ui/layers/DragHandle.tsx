import { StyleSheet, View } from 'react-native';
import { color } from '../theme';

/** The bar at the top of a sheet, by which it can be pulled down. */
export const DragHandle = () => <View style={styles.bar} />;

const styles = StyleSheet.create({
  bar: {
    alignSelf: 'center',
    width: 32,
    height: 3,
    borderRadius: 2,
    backgroundColor: color.grey50,
  },
});

import { Image, StyleSheet, View } from 'react-native';
import { ImageTable } from '../images';
import { color } from '../theme';

/** Fills the place of pictures where there are none. */
export const NoPicture = () => (
  <View style={styles.box}>
    <Image source={ImageTable.quorlensLogo} style={styles.logo} resizeMode="contain" />
  </View>
);

const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.grey20,
  },
  logo: { width: 114, height: 30, opacity: 0.25 },
});

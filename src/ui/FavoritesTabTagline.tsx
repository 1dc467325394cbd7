import { StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { refreshButtonRoom } from '@/platform/RefreshControl';
import { BodyRegular14 } from './typography';

/** Tells above a list of saved things how many there are. */
export const FavoritesTabTagline = ({ text }: { text: string }) => (
  <View testID="FavoritesTabTagline" style={styles.line}>
    <BodyRegular14 style={styles.text}>{text}</BodyRegular14>
  </View>
);

const styles = StyleSheet.create({
  line: { marginTop: 25, marginBottom: 20, marginRight: refreshButtonRoom },
  text: { lineHeight: 16, color: ColorPalette.grey80 },
});

import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { fontFamily, largestScale } from './theme';

type LabelProps = {
  labelText?: string;
  secondaryText?: string;
  containerStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
};

/** A tag. Without a text its box stays, empty. */
export const Label = ({ labelText = '', secondaryText, ...props }: LabelProps) => (
  <View testID="label" style={[styles.container, props.containerStyles]}>
    <Text maxFontSizeMultiplier={largestScale} style={[styles.text, props.textStyles]}>
      {labelText}
    </Text>
    {secondaryText ? (
      <Text maxFontSizeMultiplier={largestScale} style={styles.secondary}>
        {secondaryText}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignSelf: 'flex-start', padding: 4 },
  text: {
    fontFamily: fontFamily.bentonSansMedium,
    fontSize: 14,
    lineHeight: 16.41,
    letterSpacing: -0.0025,
    color: ColorPalette.black,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 2,
    overflow: 'hidden',
  },
  secondary: {
    fontFamily: fontFamily.bentonSansRegular,
    fontSize: 12,
    lineHeight: 16,
    color: ColorPalette.grey100,
    paddingHorizontal: 12,
    paddingBottom: 8,
  },
});

/** For a run of labels that wraps: `row` around them, the others for each label. */
export const labelRunStyles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginVertical: 8 },
  container: { padding: 0, borderRadius: 2, marginRight: 8, marginBottom: 4 },
  text: { fontSize: 11 },
});

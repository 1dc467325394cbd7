import { StyleSheet, Text, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { growing } from './growing';
import { face, fontFamily, largestScale } from './theme';
import { Touchable } from './Touchable';

type BigSnippetTitleProps = {
  title: string;
  description?: string;
  onViewAllPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** The heading of a block of the home screen. */
export const BigSnippetTitle = (props: BigSnippetTitleProps) => (
  <View testID="BigSnippetTitle" style={[styles.block, props.style]}>
    <View style={styles.row}>
      <Text maxFontSizeMultiplier={largestScale} role="heading" style={styles.title}>
        {props.title}
      </Text>
      {props.onViewAllPress && (
        <Touchable
          testID="BigSnippetTitle_ViewAll_Button"
          accessibilityLabel={`${StringConstants.viewAllButton()}: ${props.title}`}
          hitSlop={12}
          onPress={props.onViewAllPress}
        >
          <Text maxFontSizeMultiplier={largestScale} style={styles.viewAll}>
            {StringConstants.viewAllButton()}
          </Text>
        </Touchable>
      )}
    </View>
    {props.description ? (
      <Text maxFontSizeMultiplier={largestScale} style={styles.description}>
        {props.description}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  block: growing,
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', gap: 12 },
  title: {
    flexShrink: 1,
    ...face(fontFamily.bentonSansBold),
    fontSize: 20,
    lineHeight: 23,
    color: ColorPalette.black,
    marginBottom: 4,
  },
  viewAll: {
    fontFamily: fontFamily.bentonSansMedium,
    fontSize: 15,
    lineHeight: 18,
    letterSpacing: -0.25,
    color: ColorPalette.grey80,
  },
  description: {
    fontFamily: 'BentonSans',
    fontSize: 14,
    lineHeight: 20,
    color: ColorPalette.grey80,
  },
});

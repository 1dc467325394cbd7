import { useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import type { StyleProp, TextInputProps, ViewStyle } from 'react-native';
import { addTouchBreadcrumb } from '@/core/errors/errorReporting';
import { color, largestScale } from '../theme';
import { Touchable } from '../Touchable';
import { typographyStyles } from '../typography';

type LabeledTextFieldProps = Omit<TextInputProps, 'style'> & {
  label: string;
  /** Stands behind the text, as a currency does. */
  suffix?: string;
  style?: StyleProp<ViewStyle>;
};

/** An outlined field with its name inside. */
export function LabeledTextField({ label, suffix, style, ...input }: LabeledTextFieldProps) {
  const field = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.box, isFocused && styles.focused, style]}>
      <TextInput
        maxFontSizeMultiplier={largestScale}
        ref={field}
        accessibilityLabel={label}
        {...input}
        onPressIn={() => addTouchBreadcrumb(label)}
        onFocus={(event) => {
          setFocused(true);
          input.onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          input.onBlur?.(event);
        }}
        style={styles.input}
      />
      {suffix ? (
        <Touchable accessible={false} onPress={() => field.current?.focus()} style={styles.suffix}>
          <Text maxFontSizeMultiplier={largestScale} style={styles.suffixText}>
            {suffix}
          </Text>
        </Touchable>
      ) : null}
      <View pointerEvents="none" style={styles.label}>
        <Text maxFontSizeMultiplier={largestScale} numberOfLines={1} style={styles.labelText}>
          {label}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    height: 56,
    borderWidth: 1,
    borderColor: color.grey50,
    borderRadius: 4,
  },
  focused: { borderColor: color.black },
  label: { position: 'absolute', top: 8, left: 12, right: 12 },
  labelText: { ...typographyStyles.bodyRegular12, color: color.grey80 },
  input: {
    ...typographyStyles.bodyRegular16,
    color: color.black,
    flex: 1,
    minWidth: 0,
    paddingLeft: 12,
    paddingRight: 4,
    paddingTop: 22,
    paddingBottom: 6,
    // The whole box shows the focus. A width of 0 wouldn't take away a browser's own ring.
    outlineStyle: 'none' as 'solid',
  },
  suffix: { justifyContent: 'flex-end', paddingRight: 12, paddingBottom: 8 },
  suffixText: { ...typographyStyles.bodyRegular14, color: color.grey80 },
});

import { Picker } from '@react-native-picker/picker';
import { useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { color, fontFamily } from '../theme';
import { Touchable } from '../Touchable';

export type PickerValue = string | number;

export type ValuePickerProps<Value extends PickerValue> = {
  items: readonly { label: string | number; value: Value }[];
  selectedValue?: Value;
  onValueChange: (value: Value) => void;
  /** What a screen reader calls it. */
  label?: string;
  /** On Android the choice opens from a field; a dropdown is as high as that. */
  mode?: 'dialog' | 'dropdown';
  enabled?: boolean;
};

/** The platform's own choice of one value. */
export function ValuePicker<Value extends PickerValue>(props: ValuePickerProps<Value>) {
  const picker = useRef<Picker<Value>>(null);
  const choice = (
    <Picker
      ref={picker}
      accessibilityLabel={props.label}
      mode={props.mode ?? 'dialog'}
      enabled={props.enabled}
      style={props.mode === 'dropdown' ? styles.dropdown : styles.picker}
      itemStyle={styles.item}
      selectedValue={props.selectedValue}
      onValueChange={(value) => props.onValueChange(value)}
    >
      {props.items.map(({ label, value }) => (
        <Picker.Item key={value} label={String(label)} value={value} color={color.black90} />
      ))}
    </Picker>
  );
  if (Platform.OS !== 'android') return choice;
  // A drag opens Android's list, too, but what is chosen then is shown without being told. So fingers
  // press what lies over the field. Keys and screen readers reach the field itself, and open it properly:
  // for the latter nothing may lie around it that keeps touches away, or a finger that explores the
  // screen doesn't find it.
  return (
    <View>
      {choice}
      <Touchable
        disabled={props.enabled === false}
        onPress={() => picker.current?.focus()}
        accessible={false}
        focusable={false}
        importantForAccessibility="no"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  picker: { height: 220, color: color.white },
  dropdown: { height: 56, color: color.black90 },
  item: {
    fontFamily: fontFamily.bentonSansBook,
    fontSize: 16,
    letterSpacing: 0.5,
    lineHeight: 24,
    color: color.black90,
  },
});

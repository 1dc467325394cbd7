import { Picker } from '@react-native-picker/picker';
import { StyleSheet } from 'react-native';
import { color, fontFamily } from '../theme';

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
export const ValuePicker = <Value extends PickerValue>(props: ValuePickerProps<Value>) => (
  <Picker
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

import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { ValuePicker } from '@/ui/fields/ValuePicker';
import { ImageTable } from '@/ui/images';
import { ModalPicker } from '@/ui/layers/ModalPicker';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { useSideSpacing } from '@/ui/useSideSpacing';
import { isAndroid, isTablet } from '@/utils';

type Item = { label: string; value: number };

type BidFlowDropdownProps = {
  pickerHeader?: string;
  pickerItems: Item[];
  /** Nothing while nothing is chosen. */
  selectedValue?: number;
  onValueChange: (value: number) => void;
  /**
   * The wheel was closed by "Cancel", and had this chosen when it opened. What it has told on the way
   * stands otherwise.
   */
  onCancelPress?: (before: number | undefined) => void;
};

/** The choice of one amount or count, in the form that clients know from their phone. */
export const BidFlowDropdown = (props: BidFlowDropdownProps) =>
  isAndroid ? <DropdownAndroid {...props} /> : <DropdownIOS {...props} />;

/** A field that opens a wheel. */
export function DropdownIOS(props: BidFlowDropdownProps) {
  const { pickerHeader = StringConstants.selectMaximumBid(), pickerItems, selectedValue } = props;
  const { onValueChange } = props;
  const [isOpen, setOpen] = useState(false);
  const selected = pickerItems.find(({ value }) => value === selectedValue);
  return (
    <View testID="DropdownIOS">
      <DropdownInput
        value={selected?.label ?? ''}
        pickerHeader={pickerHeader}
        onPress={() => setOpen(true)}
      />
      <ModalPicker
        visible={isOpen}
        label={pickerHeader}
        items={pickerItems}
        selectedValue={selectedValue}
        onValueChange={onValueChange}
        onRequestCancel={(before) => {
          setOpen(false);
          props.onCancelPress?.(before);
        }}
        onRequestDone={() => setOpen(false)}
      />
    </View>
  );
}

type DropdownInputProps = {
  pickerHeader: string;
  value: string;
  onPress: () => void;
};

export const DropdownInput = ({ value, pickerHeader, onPress }: DropdownInputProps) => (
  <Touchable
    style={[styles.field, useSideSpacing().padding]}
    touchLabel={pickerHeader}
    onPress={onPress}
  >
    <AppText font="BentonSansMedium" color={color.blue60} style={styles.header}>
      {pickerHeader}
    </AppText>
    <View style={styles.row}>
      <AppText size={16} numberOfLines={1} style={styles.value}>
        {value}
      </AppText>
      <Image source={ImageTable.doubleArrow} style={styles.arrows} tintColor={color.black80} />
    </View>
  </Touchable>
);

/** Stands for no choice; the system's list shows its first entry as chosen otherwise. */
const nothing = -1;

/** The system's own drop-down list, in the page. */
export function DropdownAndroid(props: BidFlowDropdownProps) {
  const sides = useSideSpacing();
  const { pickerHeader, pickerItems, selectedValue = nothing, onValueChange } = props;
  const placeholder = { label: StringConstants.selectMaximumBid(), value: nothing };
  return (
    <View testID="DropdownAndroid" style={styles.android}>
      <AppText
        font="BentonSansMedium"
        color={color.blue60}
        style={[styles.androidHeader, sides.padding]}
      >
        {pickerHeader}
      </AppText>
      <View style={[styles.androidPicker, sides.margin]}>
        <ValuePicker
          mode="dropdown"
          items={selectedValue === nothing ? [placeholder, ...pickerItems] : pickerItems}
          selectedValue={selectedValue}
          onValueChange={(value) => {
            if (value !== nothing) onValueChange(value);
          }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    height: 88,
    backgroundColor: color.black10,
    borderWidth: 1,
    borderColor: color.black50,
  },
  header: { marginTop: 16, marginBottom: 10, lineHeight: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: 4,
    borderBottomWidth: 1,
    borderBottomColor: color.black50,
  },
  value: { flex: 1, height: 24, lineHeight: 24 },
  arrows: { width: 7, height: 12 },
  android: {
    paddingTop: 8,
    paddingBottom: isTablet ? 24 : 0,
    backgroundColor: color.black10,
    borderTopWidth: 1,
    borderTopColor: color.black50,
  },
  androidHeader: {
    paddingTop: isTablet ? 12 : 0,
    letterSpacing: 0.4,
  },
  androidPicker: {
    borderBottomWidth: 1,
    borderBottomColor: color.black50,
  },
});

import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAndroid, isIOS } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '../AppText';
import { usePickerWheel } from '../fields/usePickerWheel';
import { ValuePicker } from '../fields/ValuePicker';
import type { PickerValue, ValuePickerProps } from '../fields/ValuePicker';
import { color } from '../theme';
import { Touchable } from '../Touchable';
import { Backdrop, useDimming } from './backdrop';
import { Layer } from './Layer';
import { BottomBarSpace } from './panel';

type ModalPickerProps<Value extends PickerValue> = ValuePickerProps<Value> & {
  visible: boolean;
  /** What is chosen, for a screen reader. */
  label: string;
  onRequestDone: () => void;
  /** Told what was chosen as the picker opened. */
  onRequestCancel: (before: Value | undefined) => void;
};

/** A choice of one value at the foot of the screen. Whatever closes it, but Cancel, means "done". */
export function ModalPicker<Value extends PickerValue>(props: ModalPickerProps<Value>) {
  const { visible, label, items, selectedValue, onRequestCancel } = props;
  const { opacity, fadeAndThen } = useDimming({
    visible,
    showing: { duration: 300, delay: 400 },
    closing: { duration: 200, delay: 0 },
  });
  const wheel = usePickerWheel();
  const chosen = items.find(({ value }) => value === selectedValue)?.value;
  const [before, setBefore] = useState({ visible: false, chosen });
  if (visible !== before.visible) setBefore({ visible, chosen });
  const finish = () => {
    // An untouched wheel shows its first value, and tells of none. So does one whose chosen value has gone
    // meanwhile: nobody has chosen the first in its place.
    const [first] = items;
    const isUntouched = chosen === undefined && before.chosen === undefined;
    if (isIOS && isUntouched && first) props.onValueChange(first.value);
    props.onRequestDone();
  };
  // What has been told while the panel fades counts, too.
  const finishNow = useRef(finish);
  useEffect(() => {
    finishNow.current = finish;
  });
  if (!visible) return null;
  const done = () => wheel.whenAtRest(() => fadeAndThen(() => finishNow.current()));
  const cancel = () => {
    wheel.forget();
    fadeAndThen(() => onRequestCancel(before.chosen));
  };
  return (
    <Layer visible label={label} onRequestClose={done} animationType={isAndroid ? 'fade' : 'slide'}>
      <View style={{ flex: 1 }}>
        <Backdrop opacity={opacity} onPress={done} />
      </View>
      <View style={styles.panel}>
        <View style={styles.bar}>
          <Touchable style={styles.button} onPress={cancel}>
            <AppText font="BentonSansRegular">{StringConstants.cancel()}</AppText>
          </Touchable>
          <Touchable style={styles.button} onPress={done}>
            <AppText font="BentonSansMedium" color={color.blue60}>
              {StringConstants.done_()}
            </AppText>
          </Touchable>
        </View>
        <View {...wheel.touches}>
          <ValuePicker
            label={label}
            items={items}
            selectedValue={selectedValue}
            onValueChange={(value) => {
              props.onValueChange(value);
              wheel.rest();
            }}
          />
        </View>
        <BottomBarSpace />
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  panel: { backgroundColor: color.white, boxShadow: '0 0 2px rgba(0, 0, 0, 0.1)' },
  bar: {
    height: 42,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: color.pinkishGrayTwo,
  },
  button: { height: '100%', justifyContent: 'center', paddingHorizontal: 16 },
});

import { StyleSheet } from 'react-native';
import { Circle, Svg } from '@/platform/svg';
import { color } from '../theme';
import { Touchable } from '../Touchable';
import { BodyRegular15, HeadlineMedium16 } from '../typography';
import type { CheckboxProps } from './Checkbox';

type RadioButtonProps = CheckboxProps & {
  allowFontScaling?: boolean;
  /** Keeps the label's style while selected. */
  selectedRegularLabel?: boolean;
};

export function RadioButton(props: RadioButtonProps) {
  const { selected, label, allowFontScaling = true, selectedRegularLabel } = props;
  const LabelText = selected && !selectedRegularLabel ? HeadlineMedium16 : BodyRegular15;
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: selected }}
      accessibilityLabel={props.accessibilityLabel ?? label}
      touchLabel={label}
      onPress={props.onPress}
      style={[styles.row, props.style]}
    >
      <Svg width={20} height={20} viewBox="0 0 20 20" fill="none">
        <Circle
          cx={10}
          cy={10}
          r={9.5}
          fill={selected ? color.black : color.white}
          stroke={selected ? color.black : color.grey50}
        />
        {selected && <Circle cx={10} cy={10} r={5} fill={color.white} />}
      </Svg>
      {label ? (
        <LabelText style={styles.label} allowFontScaling={allowFontScaling}>
          {label}
        </LabelText>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'flex-start' },
  label: { flex: 1, marginLeft: 12 },
});

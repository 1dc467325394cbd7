import { StyleSheet } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Path, Rect, Svg } from '@/platform/svg';
import { growing } from '../growing';
import { color } from '../theme';
import { Touchable } from '../Touchable';
import { BodyRegular15 } from '../typography';

export type CheckboxProps = {
  selected: boolean;
  onPress: () => void;
  accessibilityLabel?: string;
  label?: string;
  style?: StyleProp<ViewStyle>;
};

export const Checkbox = ({
  selected,
  onPress,
  accessibilityLabel,
  label,
  style,
}: CheckboxProps) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityState={{ checked: selected }}
    accessibilityLabel={accessibilityLabel ?? label}
    touchLabel={label}
    onPress={onPress}
    style={[styles.row, style]}
  >
    <Svg width={20} height={20} viewBox="0 0 20 20" fill="none">
      {selected ? (
        <>
          <Rect width={20} height={20} rx={2} fill={color.black} />
          <Path
            d="M15.5 5.5L7.5 14.5L4.5 11.5"
            stroke={color.white}
            strokeWidth={1.5}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </>
      ) : (
        <Rect
          x={0.5}
          y={0.5}
          width={19}
          height={19}
          rx={1.5}
          fill={color.white}
          stroke={color.grey50}
          strokeLinejoin="round"
        />
      )}
    </Svg>
    {label ? <BodyRegular15 style={styles.label}>{label}</BodyRegular15> : null}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { ...growing, flexDirection: 'row', alignItems: 'flex-start' },
  label: { flex: 1, marginLeft: 12 },
});

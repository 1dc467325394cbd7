import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export type TouchableProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** Anything that can be pressed and has no look of its own; it fades a little while pressed. */
export function Touchable({ style, ...rest }: TouchableProps) {
  return (
    <Pressable
      role="button"
      {...rest}
      style={({ pressed }) => [style, pressed && { opacity: 0.6 }]}
    />
  );
}

import { useContext } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { ValueOf } from '@/core/enumeration';

export const Directions = { TOP: 'top', BOTTOM: 'bottom', LEFT: 'left', RIGHT: 'right' } as const;
type Direction = ValueOf<typeof Directions>;

type SafeAreaContainerProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  disableEdges?: readonly Direction[];
  testID?: string;
};

/** Keeps its content clear of notches and bars, but on the edges that are switched off. */
export function SafeAreaContainer(props: SafeAreaContainerProps) {
  const { children, style, disableEdges = [], testID } = props;
  const insets = useContext(SafeAreaInsetsContext);
  const inset = (edge: Direction) => (disableEdges.includes(edge) ? 0 : (insets?.[edge] ?? 0));
  return (
    <View
      testID={testID}
      style={[
        {
          paddingTop: inset('top'),
          paddingBottom: inset('bottom'),
          paddingLeft: inset('left'),
          paddingRight: inset('right'),
        },
        style,
      ]}
    >
      <View style={{ flex: 1 }}>{children}</View>
    </View>
  );
}

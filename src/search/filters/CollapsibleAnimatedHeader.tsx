import { useMemo, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { collapseOf, mapped } from '@/ui/tabs/collapse';
import { color } from '@/ui/theme';

type CollapsibleAnimatedHeaderProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The scroll offset of the list. */
  animationEvent: Animated.Value;
  /** How far the list is scrolled before the header begins to hide. */
  offset?: number;
  onChangeHeight?: (height: number) => void;
};

/** Slides away as the list is scrolled down and comes back as it is scrolled up, wherever it is. */
export function CollapsibleAnimatedHeader(props: CollapsibleAnimatedHeaderProps) {
  const { animationEvent, offset = 0, onChangeHeight } = props;
  const [height, setHeight] = useState(0);
  // It remembers how far the header is hidden, so a new one must not be made without need.
  const hidden = useMemo(
    () => collapseOf(Animated.subtract(animationEvent, offset), height),
    [animationEvent, offset, height],
  );
  const moving = {
    transform: [{ translateY: mapped(hidden, [0, height], [0, -height]) }],
  };
  return (
    <Animated.View
      style={[styles.header, props.style, height > 0 && moving]}
      onLayout={({ nativeEvent: { layout } }) => {
        setHeight(layout.height);
        onChangeHeight?.(layout.height);
      }}
    >
      <Animated.View style={height > 0 && { opacity: mapped(hidden, [0, height], [1, 0]) }}>
        {props.children}
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { width: '100%', overflow: 'hidden', backgroundColor: color.white },
});

import { useEffect, useMemo, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { color } from '@/ui/theme';
import { collapseOf, mapped } from '@/ui/tabs/collapse';
import { ZIndex } from '@/ui/zIndex';

type Moving = Animated.AnimatedInterpolation<number>;

type CollapsibleAnimatedHeaderProps = {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Where the list's own content begins. */
  offset?: number;
  /** The scroll offset of the list, as the display thread moves it. */
  animationEvent: Animated.Value;
  /** The same offset for what that thread can't move: with it the place of the header shrinks, too. */
  nonNativeAnimationEvent?: Animated.Value;
  onChangeHeight?: (height: number) => void;
  /** Is given by how much the place has shrunk, for the list to make up for. */
  setPlaceholderHeight?: (height: Moving) => void;
};

const still = new Animated.Value(0);

/** How far the header is hidden. It remembers where it was, so it is made once for each height. */
const useHidden = (scroll: Animated.Value, offset: number, height: number) =>
  useMemo(() => collapseOf(Animated.subtract(scroll, offset), height), [scroll, offset, height]);

/** Slides away as the list is scrolled down and comes back as it is scrolled up, wherever it is. */
export function CollapsibleAnimatedHeader(props: CollapsibleAnimatedHeaderProps) {
  const { animationEvent, nonNativeAnimationEvent, offset = 0, setPlaceholderHeight } = props;
  const [height, setHeight] = useState(0);
  const hidden = useHidden(animationEvent, offset, height);
  const lost = useHidden(nonNativeAnimationEvent ?? still, offset, height);
  useEffect(() => setPlaceholderHeight?.(lost), [setPlaceholderHeight, lost]);

  const header = (
    <Animated.View
      style={[
        styles.header,
        props.style,
        height > 0 && { transform: [{ translateY: mapped(hidden, [0, height], [0, -height]) }] },
      ]}
      onLayout={({ nativeEvent: { layout } }) => {
        if (nonNativeAnimationEvent && height > 0) return;
        setHeight(layout.height);
        props.onChangeHeight?.(layout.height);
      }}
    >
      <Animated.View style={height > 0 && { opacity: mapped(hidden, [0, height], [1, 0]) }}>
        {props.children}
      </Animated.View>
    </Animated.View>
  );
  if (!nonNativeAnimationEvent) return header;
  return (
    <Animated.View
      style={[styles.place, height > 0 && { height: mapped(lost, [0, height], [height, 0]) }]}
    >
      {header}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  header: { width: '100%', overflow: 'hidden', backgroundColor: color.white },
  place: { zIndex: ZIndex.Header },
});

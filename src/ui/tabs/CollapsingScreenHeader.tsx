import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { isIOS } from '@/core/devices';
import { onOneLine } from '../onOneLine';
import { HeadlineBold24 } from '../typography';
import { collapseOf, mapped } from './collapse';
import { EditButton } from './EditButton';
import type { EditButtonProps } from './EditButton';

/** The height of the title, and how far it collapses. */
export const HEIGHT = 80;

const collapses = new WeakMap<Animated.Value, Animated.AnimatedInterpolation<number>>();

/** One for each scroll value, so that everything over a list moves as one. */
function collapseOver(scrollAnim: Animated.Value) {
  const known = collapses.get(scrollAnim);
  if (known) return known;
  const collapse = collapseOf(scrollAnim, HEIGHT, isIOS ? HEIGHT : 0);
  collapses.set(scrollAnim, collapse);
  return collapse;
}

/** The movement of whatever stands below the header and goes up with it. */
export const useHeaderTranslateY = (scrollAnim: Animated.Value, offset = 0) =>
  mapped(collapseOver(scrollAnim), [0, HEIGHT + offset], [0, -HEIGHT + offset]);

type CollapsingScreenHeaderProps = EditButtonProps & {
  scrollAnim: Animated.Value;
  text?: string;
  customHeaderComponent?: ReactNode;
};

/** A title over a list: it slides away as the list is scrolled and returns at once on the way back. */
export function CollapsingScreenHeader(props: CollapsingScreenHeaderProps) {
  const { scrollAnim, text, customHeaderComponent, ...button } = props;
  const collapse = collapseOver(scrollAnim);
  const opacity = mapped(collapse, [0, HEIGHT / 3], [1, 0]);
  const translateY = mapped(collapse, [0, HEIGHT], [0, -HEIGHT]);
  return (
    <View style={styles.header} pointerEvents="box-none">
      <Animated.View style={{ transform: [{ translateY }] }}>
        {text ? (
          <View style={styles.box}>
            <Animated.View style={[styles.row, { opacity }]}>
              <HeadlineBold24 role="heading" {...onOneLine} style={styles.title}>
                {text}
              </HeadlineBold24>
              <EditButton {...button} />
            </Animated.View>
          </View>
        ) : null}
        {customHeaderComponent ? (
          <View style={styles.box}>
            <Animated.View style={[styles.content, { opacity }]}>
              {customHeaderComponent}
            </Animated.View>
          </View>
        ) : null}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: HEIGHT,
    zIndex: 2,
    justifyContent: 'flex-end',
  },
  box: { paddingHorizontal: 24, backgroundColor: ColorPalette.white },
  row: {
    width: '100%',
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { flexShrink: 1, marginTop: 7 },
  content: { height: 29, marginTop: 29, marginBottom: 22 },
});

/*
 * Lays out a page with a single action button beneath its content, and decides which action that
 * is. getStickyShelfButtonOptions turns the facts of an offer into button options, which the
 * caller passes to ScreenWithStickyShelf; without options no shelf is drawn and the content takes
 * the full height.
 */
import { useState, type ReactNode } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { StringConstants } from '@/localisation/stringConstants';
import { Button, type ButtonProps } from '@/ui/buttons/Button';
import { useNativeDriver } from '@/ui/layers/motion';
import { useSideSpacing } from '@/ui/useSideSpacing';

export type StickyShelfButtonOptions = Pick<ButtonProps, 'size' | 'disabled'> & {
  title: string;
  onPress?: () => void;
};

type Offer = {
  isAvailable: boolean;
  buyNowEnabled: boolean;
  enquireEnabled: boolean;
  onBuy: () => void;
  onEnquire: () => void;
};

/** What the client can do about an item; nothing for one that is only shown. */
export function getStickyShelfButtonOptions(offer: Offer): StickyShelfButtonOptions | undefined {
  // The order of these checks is the priority. An item that is not available gets the disabled
  // button even if buying is enabled, and buying wins over enquiring.
  if (!offer.isAvailable) return { title: StringConstants.notAvailable(), disabled: true };
  if (offer.buyNowEnabled) return { title: StringConstants.addToBag(), onPress: offer.onBuy };
  if (offer.enquireEnabled) return { title: StringConstants.enquire(), onPress: offer.onEnquire };
  return undefined;
}

type ScreenWithStickyShelfProps = {
  buttonOptions?: StickyShelfButtonOptions;
  testID?: string;
  children: ReactNode;
};

/** A page with a button that stays at its foot. */
export const ScreenWithStickyShelf = ({
  buttonOptions,
  testID = 'ScreenWithStickyShelf',
  children,
}: ScreenWithStickyShelfProps) => (
  <View testID={testID} style={styles.screen}>
    <View style={styles.content}>{children}</View>
    {buttonOptions && <Shelf {...buttonOptions} />}
  </View>
);

/** Slides in once its height is known. */
function Shelf({ size = 'large', ...button }: StickyShelfButtonOptions) {
  const sides = useSideSpacing();
  const { height } = useWindowDimensions();
  // The initialiser runs once, so every render shares the same value. Starting at the window
  // height keeps the shelf out of sight until it has been measured.
  const [offset] = useState(() => new Animated.Value(height));
  // Jumps to the shelf's own height, so that a shelf 73 high starts just below its place, then
  // moves to 0 in 300 ms. The transform does not alter the layout, so the movement itself does not
  // call onLayout again; a real change of size does, and replays the slide.
  const slideIn = (from: number) => {
    offset.setValue(from);
    Animated.timing(offset, {
      toValue: 0,
      duration: 300,
      easing: Easing.inOut(Easing.cubic),
      useNativeDriver,
    }).start();
  };
  return (
    <Animated.View
      testID="ButtonContainer"
      style={[styles.shelf, sides.padding, { transform: [{ translateY: offset }] }]}
      onLayout={({ nativeEvent }) => slideIn(nativeEvent.layout.height)}
    >
      <Button size={size} {...button} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: ColorPalette.white },
  content: { flex: 1 },
  shelf: {
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: ColorPalette.grey30,
    backgroundColor: ColorPalette.white,
  },
});

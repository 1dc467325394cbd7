import { useEffect, useEffectEvent, useState } from 'react';
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { isTablet } from '@/core/devices';
import { HouseButton } from '../buttons/HouseButton';
import type { ButtonStyle } from '../buttons/HouseButton';
import { color, colorToText } from '../theme';
import { Backdrop } from './backdrop';
import { Layer } from './Layer';
import { useNativeDriver } from './motion';
import { BottomBarSpace, panelWidth, placeOfPanel } from './panel';

/** Shared by all pop-ups: whatever moves along with them can follow these. */
export const animatedValue = new Animated.Value(0);
export const backgroundFadeAnimationValue = new Animated.Value(0);

const timing = (value: Animated.Value, toValue: number, duration: number, delay = 0) =>
  Animated.timing(value, { toValue, duration, delay, useNativeDriver });

const coming = () =>
  Animated.sequence([
    timing(animatedValue, 1, 300, 300),
    timing(backgroundFadeAnimationValue, 1, 200, 200),
  ]);

const going = () =>
  Animated.parallel([timing(animatedValue, 0, 300), timing(backgroundFadeAnimationValue, 0, 300)]);

type PopUpModalProps = {
  visible: boolean;
  /** What a screen reader calls it. */
  label: string;
  onClose: () => void;
  closeText: string;
  buttonStyle?: ButtonStyle;
  /** A press outside the panel closes. */
  dismissable?: boolean;
  roundedCorners?: boolean;
  onDismiss?: () => void;
  children?: ReactNode;
};

/** A notice with one button, over a screen that fades. */
export function PopUpModal(props: PopUpModalProps) {
  const { visible, onClose, dismissable = true, roundedCorners = false } = props;
  const [isShown, setShown] = useState(visible);
  if (visible && !isShown) setShown(true);

  // One that is opened again while it hides stops its hiding, as does another that opens meanwhile.
  const hidden = useEffectEvent(() => {
    if (!visible) setShown(false);
  });
  const hide = useEffectEvent(() => {
    if (isShown) going().start(hidden);
  });
  useEffect(() => {
    if (visible) coming().start();
    else hide();
  }, [visible]);

  return (
    <Layer
      visible={isShown}
      onRequestClose={onClose}
      onDismiss={props.onDismiss}
      animationType={isShown ? 'slide' : 'fade'}
      label={props.label}
    >
      <View style={placeOfPanel}>
        <Backdrop
          opacity={backgroundFadeAnimationValue}
          color={visible ? colorToText('TransparentPopUpOverlay') : color.transparent}
          onPress={dismissable ? onClose : undefined}
        />
        <View style={[styles.panel, roundedCorners && styles.rounded]}>
          {props.children}
          <View style={{ marginBottom: 24 }}>
            <HouseButton
              title={props.closeText}
              buttonStyle={props.buttonStyle ?? 'Primary'}
              accessibilityLabel={`${props.closeText}, Close Modal`}
              onPress={onClose}
            />
          </View>
          <BottomBarSpace />
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...panelWidth,
    padding: 16,
    backgroundColor: color.white,
    borderRadius: isTablet ? 4 : 0,
  },
  rounded: isTablet ? {} : { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
});

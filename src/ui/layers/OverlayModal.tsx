import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isAndroid } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { QuorlensButton } from '../buttons/QuorlensButton';
import { Backdrop, useDimming } from './backdrop';
import { Layer } from './Layer';
import type { LayerProps } from './Layer';
import { Panel, placeOfPanel } from './panel';
import { SwipeDown } from './SwipeDown';

type OverlayModalProps = Omit<LayerProps, 'label'> & {
  title?: string;
  closeButton?: boolean;
  /** Leaves the top corners as they are, instead of rounding them. */
  customBorder?: boolean;
  opacityAnimationValue?: number;
  animationDuration?: number;
  animationDelay?: number;
  /** A downward swipe closes. */
  swipeable?: boolean;
  closeOnBackground?: boolean;
  /** Draws no backdrop. */
  customBackground?: boolean;
  /** Drawn beneath backdrop and panel. */
  spotlight?: ReactNode;
};

/** A panel over a dimmed screen. */
export function OverlayModal(props: OverlayModalProps) {
  const { visible, onRequestClose, title, closeButton = true, closeOnBackground = true } = props;
  const { opacity, fadeAndThen } = useDimming({
    visible,
    dimmed: props.opacityAnimationValue,
    showing: { duration: props.animationDuration ?? 300, delay: props.animationDelay ?? 400 },
    closing: { duration: 300, delay: 300 },
  });
  const close = () => fadeAndThen(onRequestClose);
  return (
    <Layer
      visible={visible}
      onRequestClose={onRequestClose}
      onDismiss={props.onDismiss}
      animationType={props.animationType ?? (isAndroid ? 'fade' : 'slide')}
      label={title}
    >
      <SwipeDown onSwipeDown={props.swipeable ? onRequestClose : undefined}>
        <View style={placeOfPanel}>
          {props.spotlight}
          {!props.customBackground && (
            <Backdrop opacity={opacity} onPress={closeOnBackground ? close : undefined} />
          )}
          <Panel title={title} topCorners={props.customBorder ? 'as the others' : 'round'}>
            {props.children}
            {closeButton && (
              <View style={{ marginTop: 20 }}>
                <QuorlensButton title={StringConstants.close()} onPress={close} />
              </View>
            )}
          </Panel>
        </View>
      </SwipeDown>
    </Layer>
  );
}

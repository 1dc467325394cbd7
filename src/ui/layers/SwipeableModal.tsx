import type { ReactNode } from 'react';
import { View } from 'react-native';
import { isAndroid } from '@/core/devices';
import { StringConstants } from '@/localisation/stringConstants';
import { StatusBar } from '@/platform/StatusBar';
import { QUORLENS_BUTTON_STYLES, QuorlensButton } from '../buttons/QuorlensButton';
import type { QuorlensButtonStyle } from '../buttons/QuorlensButton';
import { Backdrop, useDimming } from './backdrop';
import { Layer } from './Layer';
import { Panel, placeOfPanel } from './panel';
import { SwipeDown } from './SwipeDown';

type SwipeableModalProps = {
  visible: boolean;
  onRequestClose?: () => void;
  title?: string;
  /** What a screen reader calls it, when its heading is a part of what it holds. */
  label?: string;
  closeButton?: boolean;
  closeText?: string;
  /** What the close button does instead of asking to close. */
  customButtonAction?: () => void;
  buttonStyle?: QuorlensButtonStyle;
  isCloseButtonDisabled?: boolean;
  hasCloseButtonTopMargin?: boolean;
  swipeable?: boolean;
  roundedCorners?: boolean;
  /** With rounded corners: the top ones match the others. */
  customBorder?: boolean;
  children?: ReactNode;
};

const fade = { duration: 300, delay: 300 };

/** A panel that slides up over a dimmed screen and closes on a swipe down. */
export function SwipeableModal(props: SwipeableModalProps) {
  const { visible, onRequestClose, title, closeButton = true, swipeable = true } = props;
  const { opacity, fadeAndThen } = useDimming({
    visible,
    showing: fade,
    closing: fade,
    fromFirstDrawing: true,
  });
  const close = () => fadeAndThen(onRequestClose);
  const roundCorners = props.customBorder ? 'as the others' : 'round';
  return (
    <Layer
      visible={visible}
      onRequestClose={close}
      animationType="slide"
      label={props.label ?? title}
    >
      {/* Shown only as long as the panel is; the screen's own bar comes back after it. */}
      {isAndroid && visible && <StatusBar hidden={false} />}
      <SwipeDown onSwipeDown={swipeable ? onRequestClose : undefined}>
        <View style={[placeOfPanel, { justifyContent: 'flex-end' }]}>
          <Backdrop opacity={opacity} onPress={close} />
          <Panel title={title} topCorners={props.roundedCorners ? roundCorners : 'square'}>
            {props.children}
            {closeButton && (
              <View
                style={props.hasCloseButtonTopMargin ? { marginTop: 20 } : { marginBottom: 24 }}
              >
                <QuorlensButton
                  title={props.closeText ?? StringConstants.close()}
                  buttonStyle={props.buttonStyle ?? QUORLENS_BUTTON_STYLES.PRIMARY}
                  disabled={props.isCloseButtonDisabled}
                  onPress={props.customButtonAction ?? onRequestClose}
                />
              </View>
            )}
          </Panel>
        </View>
      </SwipeDown>
    </Layer>
  );
}

import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Layer } from './Layer';
import { Panel, placeOfPanel } from './panel';
import { SwipeDown } from './SwipeDown';

type OverlayModalProps = {
  visible: boolean;
  onRequestClose: () => void;
  /** A downward swipe closes. */
  swipeable?: boolean;
  /** Drawn beneath the panel. */
  spotlight?: ReactNode;
  children: ReactNode;
};

/** A panel over a screen that stays as it is. */
export const OverlayModal = ({ visible, onRequestClose, ...props }: OverlayModalProps) => (
  <Layer visible={visible} onRequestClose={onRequestClose} animationType="slide">
    <SwipeDown onSwipeDown={props.swipeable ? onRequestClose : undefined}>
      <View style={placeOfPanel}>
        {props.spotlight}
        <Panel topCorners="round">{props.children}</Panel>
      </View>
    </SwipeDown>
  </Layer>
);

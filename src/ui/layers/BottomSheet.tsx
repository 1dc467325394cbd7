import { useImperativeHandle, useState } from 'react';
import type { ReactNode, Ref } from 'react';
import { Platform } from 'react-native';
import { deviceHeight, isTablet, screenHeight } from '@/core/devices';
import { Layer } from './Layer';
import { OverlayModal } from './OverlayModal';
import { Sheet } from './Sheet';

// In a browser the window is all the screen there is.
const fullHeight = Platform.OS === 'web' ? deviceHeight : screenHeight;

/** The greatest height of a sheet. */
export const maxHeight = Math.floor(0.9 * fullHeight);

type BottomSheetHandle = {
  /** Moves the sheet to a resting place: 0 closed, 1 its snap point, 2 its full height. */
  snapTo: (index: 0 | 1 | 2) => void;
};

type BottomSheetProps = {
  renderContent: () => ReactNode;
  /** Asks the owner to set `isModalOpen` to false; without that the sheet stays. */
  onClose: () => void;
  /** How much of the content shows when the sheet has opened. */
  snapPoint: number;
  isModalOpen: boolean;
  ref?: Ref<BottomSheetHandle>;
};

/** A sheet from the foot of a phone's screen; on tablets a panel in the middle. */
export const BottomSheet = (props: BottomSheetProps) =>
  isTablet ? <TabletSheet {...props} /> : <PhoneSheet {...props} />;

function TabletSheet({ renderContent, onClose, isModalOpen, ref }: BottomSheetProps) {
  useImperativeHandle(ref, () => ({ snapTo: () => undefined }), []);
  return (
    <OverlayModal
      visible={isModalOpen}
      onRequestClose={onClose}
      animationType="slide"
      swipeable
      closeButton={false}
      customBackground
      closeOnBackground={false}
      opacityAnimationValue={0.7}
      animationDuration={0}
      animationDelay={0}
    >
      {renderContent()}
    </OverlayModal>
  );
}

function PhoneSheet({ renderContent, ...props }: BottomSheetProps) {
  const [isMounted, setMounted] = useState(props.isModalOpen);
  if (props.isModalOpen && !isMounted) setMounted(true);
  return (
    <Layer visible={isMounted} onRequestClose={props.onClose}>
      <Sheet {...props} maxHeight={maxHeight} onClosed={() => setMounted(false)}>
        {renderContent()}
      </Sheet>
    </Layer>
  );
}

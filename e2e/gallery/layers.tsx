/*
 * Puts the app's modal containers on gallery pages of their own, so that each can be opened and
 * closed by hand. A page owns the open state and passes it down with a close callback; the
 * container only asks to be closed. Adding an entry to the table of containers is enough to get a
 * page under that name.
 */
import { useState } from 'react';
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { Button } from '@/ui/buttons/Button';
import { ModalPicker } from '@/ui/layers/ModalPicker';
import { OverlayModal } from '@/ui/layers/OverlayModal';
import { PopUpModal } from '@/ui/layers/PopUpModal';
import { SwipeableModal } from '@/ui/layers/SwipeableModal';

type Opened = { isOpen: boolean; close: () => void };

const Some = () => (
  <View style={{ paddingVertical: 16, gap: 8 }}>
    <AppText>
      The lot has been withdrawn from the sale. Our specialists will gladly tell you more about it.
    </AppText>
    <Button title="More about the lot" variant="secondary" />
  </View>
);

/**
 * Twelve steps of 500, from 500 to 6000. The amount chosen at first, 1500, is the third of them.
 */
const amounts = Array.from({ length: 12 }, (_, index) => (index + 1) * 500);

/**
 * A choice is stored as soon as the picker reports it, while Done and Cancel both just close.
 * Cancelling therefore doesn't bring the former amount back.
 */
function Amounts({ isOpen, close }: Opened) {
  const [amount, setAmount] = useState(1500);
  return (
    <ModalPicker
      label="Maximum bid"
      visible={isOpen}
      onRequestDone={close}
      onRequestCancel={close}
      items={amounts.map((value) => ({ value, label: `${value.toLocaleString('en')} GBP` }))}
      selectedValue={amount}
      onValueChange={setAmount}
    />
  );
}

const containers: Record<string, ComponentType<Opened>> = {
  overlay: ({ isOpen, close }) => (
    <OverlayModal visible={isOpen} onRequestClose={close} title="Lot withdrawn" swipeable>
      <Some />
    </OverlayModal>
  ),
  slideUp: ({ isOpen, close }) => (
    <SwipeableModal visible={isOpen} onRequestClose={close} title="Lot withdrawn" roundedCorners>
      <Some />
    </SwipeableModal>
  ),
  popUp: ({ isOpen, close }) => (
    <PopUpModal
      visible={isOpen}
      label="Lot withdrawn"
      onClose={close}
      closeText="I understand"
      roundedCorners
    >
      <Some />
    </PopUpModal>
  ),
  picker: Amounts,
  // The content is 600 high against a snap point of 300, so the sheet has more to show than its
  // first height holds.
  sheet: ({ isOpen, close }) => (
    <BottomSheet
      isModalOpen={isOpen}
      onClose={close}
      snapPoint={300}
      renderContent={() => (
        <View style={{ backgroundColor: 'white', padding: 16, borderRadius: 16, height: 600 }}>
          <AppText h3>Choose an account</AppText>
          <Some />
        </View>
      )}
    />
  ),
};

/** A page for each container: closed, with a button that opens it. */
export const layerPages = Object.fromEntries(
  Object.entries(containers).map(([name, Container]) => [
    name,
    function LayerPage() {
      const [isOpen, setOpen] = useState(false);
      const [closings, setClosings] = useState(0);
      return (
        <>
          <Button title="Open" onPress={() => setOpen(true)} />
          <AppText>Asked to close: {closings}</AppText>
          <Container
            isOpen={isOpen}
            close={() => {
              // The count on the page tells how often a container asked to close, so a single
              // gesture that asks twice can be seen. The updater form counts both even when they
              // fall into one render.
              setClosings((count) => count + 1);
              setOpen(false);
            }}
          />
        </>
      );
    },
  ]),
);

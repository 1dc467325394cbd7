import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';
import { countBackSteps, goBack } from '@/platform/backChain';
import { BottomSheet } from './BottomSheet';
import { ModalPicker } from './ModalPicker';
import { OverlayModal } from './OverlayModal';
import { PageInView } from './pageInView';
import { PopUpModal } from './PopUpModal';
import { SwipeableModal } from './SwipeableModal';

// Tests draw no animations by default, but here it matters when they end.
jest.mock('react-native/Libraries/Animated/AnimatedMock', () =>
  jest.requireActual('react-native/Libraries/Animated/AnimatedImplementation'),
);
jest.mock('./motion', () => ({
  ...jest.requireActual<typeof import('./motion')>('./motion'),
  useNativeDriver: false,
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

/** The button that closes a panel, not the backdrop of the same name above it. */
const closeButton = () => screen.getAllByRole('button', { name: 'Close' }).at(-1)!;

test('the overlay modal fades its backdrop out before it asks to be closed, and asks at once on a step back', () => {
  const onRequestClose = jest.fn();
  render(
    <OverlayModal visible onRequestClose={onRequestClose}>
      <Text>content</Text>
    </OverlayModal>,
  );
  fireEvent.press(closeButton());
  pass(500);
  expect(onRequestClose).not.toHaveBeenCalled();
  pass(200);
  expect(onRequestClose).toHaveBeenCalledTimes(1);
  expect(goBack()).toBe(true);
  expect(onRequestClose).toHaveBeenCalledTimes(2);
});

test('what opens over a covered page waits until the page is in view, and then stays', () => {
  const modal = (isInView: boolean) => (
    <PageInView value={isInView}>
      <SwipeableModal visible>
        <Text>content</Text>
      </SwipeableModal>
    </PageInView>
  );
  const { rerender } = render(modal(false));
  expect([screen.queryByText('content'), countBackSteps()]).toEqual([null, 0]);
  for (const isInView of [true, false]) {
    rerender(modal(isInView));
    pass(500);
    screen.getByText('content');
    expect(countBackSteps()).toBe(1);
  }
});

test('the slide-up modal stays until it has slid away, and its button closes without the fade', () => {
  const onRequestClose = jest.fn();
  const modal = (visible: boolean) => (
    <SwipeableModal visible={visible} onRequestClose={onRequestClose}>
      <Text>content</Text>
    </SwipeableModal>
  );
  const { rerender } = render(modal(false));
  expect(screen.queryByText('content')).toBeNull();
  const lowerKeyboard = jest.spyOn(Keyboard, 'dismiss');
  rerender(modal(true));
  expect(lowerKeyboard).toHaveBeenCalledTimes(1);
  pass(300);
  fireEvent.press(closeButton());
  expect(onRequestClose).toHaveBeenCalledTimes(1);
  rerender(modal(false));
  expect(countBackSteps()).toBe(0);
  pass(200);
  expect(screen.getByText('content')).toBeTruthy();
  pass(200);
  expect(screen.queryByText('content')).toBeNull();
});

test('a pop-up that is opened again while it hides stays', () => {
  const onClose = jest.fn();
  const popUp = (visible: boolean, dismissable = true) => (
    <PopUpModal
      visible={visible}
      label="A notice"
      onClose={onClose}
      closeText="OK"
      dismissable={dismissable}
    >
      <Text>content</Text>
    </PopUpModal>
  );
  const { rerender } = render(popUp(true, false));
  pass(1000);
  expect(screen.getAllByRole('button')).toHaveLength(1);
  fireEvent.press(screen.getByRole('button', { name: /Close Modal$/ }));
  expect(onClose).toHaveBeenCalledTimes(1);

  rerender(popUp(false));
  pass(100);
  rerender(popUp(true));
  pass(2000);
  expect(screen.getByText('content')).toBeTruthy();
  rerender(popUp(false));
  pass(350);
  pass(350);
  expect(screen.queryByText('content')).toBeNull();
});

test('a pop-up goes for good although another one opens while it hides', () => {
  const popUps = (isFirst: boolean) =>
    ['first', 'second'].map((name) => (
      <PopUpModal
        key={name}
        visible={(name === 'first') === isFirst}
        label={name}
        onClose={jest.fn()}
        closeText="OK"
      >
        <Text>{name}</Text>
      </PopUpModal>
    ));
  const { rerender } = render(<>{popUps(true)}</>);
  pass(1000);
  rerender(<>{popUps(false)}</>);
  pass(2000);
  expect(['first', 'second'].map((name) => Boolean(screen.queryByText(name)))).toEqual([
    false,
    true,
  ]);
});

test('whatever closes the picker means "done", but Cancel', () => {
  const [done, cancel] = [jest.fn(), jest.fn()];
  render(
    <ModalPicker
      label="Maximum bid"
      visible
      items={[{ label: 500, value: 500 }]}
      selectedValue={500}
      onValueChange={jest.fn()}
      onRequestDone={done}
      onRequestCancel={cancel}
    />,
  );
  goBack();
  pass(250);
  expect([done.mock.calls.length, cancel.mock.calls.length]).toEqual([1, 0]);
  fireEvent.press(screen.getByText('Cancel'));
  pass(250);
  expect([done.mock.calls.length, cancel.mock.calls.length]).toEqual([1, 1]);
});

test('the bottom sheet leaves nothing behind, even when it is closed while it still rises', () => {
  const onClose = jest.fn();
  const sheet = (isModalOpen: boolean) => (
    <BottomSheet
      isModalOpen={isModalOpen}
      onClose={onClose}
      snapPoint={300}
      renderContent={() => <Text>content</Text>}
    />
  );
  const { rerender } = render(sheet(true));
  const content = () => screen.getByText('content').parent!.parent!;
  fireEvent(content(), 'layout', { nativeEvent: { layout: { height: 120 } } });
  pass(200);
  goBack();
  expect(onClose).toHaveBeenCalledTimes(1);
  rerender(sheet(false));
  pass(1000);
  expect(screen.queryByText('content')).toBeNull();
  expect(countBackSteps()).toBe(0);
});

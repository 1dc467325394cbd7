import { fireEvent, render, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { Touchable } from './Touchable';

const onPress = jest.fn();

/**
 * As ReactFabric's ResponderEventPlugin plays it on phones: who has nobody to answer to becomes the
 * responder, and the release of any finger ends that.
 */
function playFingers() {
  const button = screen.getByRole('button');
  const down: { identifier: number }[] = [];
  let isResponder = false;
  const tell = (part: string, identifier: number) =>
    fireEvent(button, part, {
      persist() {},
      currentTarget: { measure() {} },
      nativeEvent: { identifier, changedTouches: [{ identifier }], touches: [...down] },
    });
  return {
    press(identifier: number) {
      down.push({ identifier });
      if (isResponder) return;
      tell('startShouldSetResponderCapture', identifier);
      tell('responderGrant', identifier);
      isResponder = true;
    },
    lift(identifier: number) {
      down.splice(0, down.length, ...down.filter((touch) => touch.identifier !== identifier));
      if (isResponder) tell('responderRelease', identifier);
      isResponder = false;
    },
  };
}

beforeEach(() => {
  onPress.mockClear();
  render(<Touchable onPress={onPress} accessibilityLabel="Buy" />);
});

it('presses with the finger that began, not with another that is lifted', () => {
  const { press, lift } = playFingers();
  press(0);
  press(1);
  lift(1);
  lift(0);
  expect(onPress).not.toHaveBeenCalled();
  press(1);
  lift(1);
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('lets another finger tap on Android only where the first has gone', () => {
  const system = jest.replaceProperty(Platform, 'OS', 'android');
  const { press, lift } = playFingers();
  press(0);
  // Taps beside the button, which Android tells at the place of the first finger.
  press(1);
  lift(1);
  press(1);
  lift(1);
  expect(onPress).not.toHaveBeenCalled();
  lift(0);
  press(1);
  lift(1);
  expect(onPress).toHaveBeenCalledTimes(1);
  system.restore();
});

it('presses for keys and screen readers, which have no finger', () => {
  fireEvent.press(screen.getByRole('button'), { nativeEvent: {} });
  expect(onPress).toHaveBeenCalledTimes(1);
});

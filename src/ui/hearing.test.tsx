import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { PageInView } from './layers/pageInView';
import { PopUpModal } from './layers/PopUpModal';
import { LiveRegion } from './LiveRegion';

const said = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions');
const saidWords = () => said.mock.calls.map(([words]) => words);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  said.mockReset();
});
afterEach(() => jest.useRealTimers());

it('says on phones what has appeared by itself, once only, when its page is at rest and in view', () => {
  const page = (isInView: boolean, text: string) => (
    <PageInView value={isInView}>
      <LiveRegion role="alert" text={text} />
    </PageInView>
  );
  const { rerender, unmount } = render(page(false, 'It failed'));
  pass(2000);
  rerender(page(true, 'It failed'));
  pass(500);
  expect(saidWords()).toEqual([]);
  pass(1000);
  expect(saidWords()).toEqual(['It failed']);
  // The client looks at another page.
  for (const isInView of [false, true]) rerender(page(isInView, 'It failed'));
  pass(2000);
  rerender(page(true, 'It failed again'));
  pass(500);
  unmount();
  pass(2000);
  expect(saidWords()).toEqual(['It failed']);
});

it('names a dialog to screen readers, which can close it beside its panel', () => {
  const close = jest.fn();
  render(
    <PopUpModal visible label="Lot withdrawn" closeText="OK" onClose={close}>
      <Text>content</Text>
    </PopUpModal>,
  );
  pass(2000);
  expect(saidWords()).toEqual(['Lot withdrawn']);
  // RCTViewComponentView.mm: without this the system touches the middle of the view.
  const backdrop = screen.getByRole('button', { name: 'Close' });
  fireEvent(backdrop, 'accessibilityTap');
  expect(close).toHaveBeenCalledTimes(1);
  // ReactViewManager.kt: what isn't focusable has no click for TalkBack.
  expect(backdrop).toHaveProp('focusable', true);
});

import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import moment from 'moment-timezone';
import { Text } from 'react-native';
import * as connectivity from '@/platform/connectivity';
import * as links from '@/platform/links';
import { CollapsibleBlock } from './CollapsibleBlock';
import { ContactLink } from './Contact';
import { CountDownTimer } from './CountDownTimer';
import { ImageWithPlaceholder } from './ImageWithPlaceholder';
import { QuorlensImage } from './QuorlensImage';
import { SearchInput } from './SearchInput';

jest.mock('expo-image', () => ({
  Image: jest.requireActual<typeof import('react-native')>('react-native').Image,
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the countdown ends in its text by itself', () => {
  render(<CountDownTimer countDownDate={moment().add(2500, 'ms')} label="left" fallback="over" />);
  expect(screen.getByText('00:00:02')).toBeTruthy();
  act(() => jest.advanceTimersByTime(2000));
  expect(screen.getByText('over')).toBeTruthy();
  expect(screen.queryByText('left')).toBeNull();
});

test('an image that failed gives way, and comes with the connection or another address', () => {
  let tellConnection: (isConnected: boolean) => void;
  jest.spyOn(connectivity, 'onConnectivityChange').mockImplementation((listener) => {
    tellConnection = listener;
    return () => undefined;
  });
  const calls: string[] = [];
  const image = (imageUrl: string) => (
    <QuorlensImage
      imageUrl={imageUrl}
      accessibilityLabel="a vase"
      onError={() => calls.push('error')}
      onLoadEnd={() => calls.push('end')}
    />
  );
  // Until it has loaded, the image is hidden beneath the shimmer.
  const vase = () => screen.queryByLabelText('a vase', { includeHiddenElements: true });
  const { rerender } = render(image('http://house/1'));
  fireEvent(vase()!, 'error');
  expect(calls).toEqual(['error', 'end']);
  expect(vase()).toBeNull();
  act(() => tellConnection(false));
  act(() => tellConnection(true));
  expect(vase()).toBeTruthy();
  fireEvent(vase()!, 'error');
  rerender(image('http://house/2'));
  fireEvent(vase()!, 'load');
  expect(screen.getByLabelText('a vase')).toBeTruthy();
});

test('the fallbacks of an image: another image, the placeholder, a grey box with its children', () => {
  const image = (imageURI?: string, alternativeImageURI?: string) => (
    <ImageWithPlaceholder imageURI={imageURI} alternativeImageURI={alternativeImageURI} testID="it">
      <Text>over it</Text>
    </ImageWithPlaceholder>
  );
  const { rerender } = render(image('http://house/1', 'http://house/2'));
  fireEvent(screen.getByTestId('it'), 'error');
  expect(screen.getByTestId('it').props.source).toEqual({ uri: 'http://house/2' });
  rerender(image('http://house/3'));
  expect(screen.getByTestId('it').props.source).toEqual({ uri: 'http://house/3' });
  rerender(image());
  expect(screen.getByTestId('ImageWithPlaceholder')).toContainElement(screen.getByText('over it'));
  rerender(<ImageWithPlaceholder placeholder={<Text>placeholder</Text>} />);
  expect(screen.getByText('placeholder')).toBeTruthy();
});

test('a contact opens what the device can open', async () => {
  const canOpen = jest.spyOn(links, 'canOpenAddress').mockResolvedValue(true);
  const open = jest.spyOn(links, 'openAddress').mockResolvedValue();
  render(<ContactLink link="a@quorlens.example" linkType="Email" />);
  fireEvent.press(screen.getByRole('button'));
  await waitFor(() => expect(open).toHaveBeenCalledWith('mailto:a@quorlens.example'));
  canOpen.mockResolvedValue(false);
  fireEvent.press(screen.getByRole('button'));
  await act(async () => undefined);
  expect(open).toHaveBeenCalledTimes(1);
});

test('the search field clears and cancels, and shows Cancel only where it may', () => {
  const heard: string[] = [];
  const handlers = { onClear: () => heard.push('clear'), onCancel: () => heard.push('cancel') };
  const { rerender } = render(<SearchInput testID="s" {...handlers} />);
  expect(screen.queryByTestId('s-cancel')).toBeNull();
  fireEvent(screen.getByTestId('s'), 'focus');
  fireEvent.press(screen.getByTestId('s-cancel'));
  fireEvent.press(screen.getByTestId('s-clear'));
  expect(heard).toEqual(['cancel', 'clear']);
  rerender(<SearchInput testID="s" fixedCancel hideCancel />);
  expect(screen.queryByTestId('s-cancel')).toBeNull();
  rerender(<SearchInput testID="s" fixedCancel cancelIsDismiss />);
  expect(screen.queryByTestId('s-cancel')).toBeNull();
  expect(screen.getByRole('button', { name: 'Cancel search' })).toBeTruthy();
});

test('a collapsible block opens and closes; colours that the theme does not know change nothing', () => {
  render(
    <CollapsibleBlock title="Provenance" titleColor="#123456">
      <Text>content</Text>
    </CollapsibleBlock>,
  );
  expect(screen.getByText('Provenance')).toHaveStyle({ color: '#00253e' });
  fireEvent.press(screen.getByText('Provenance'));
  expect(screen.queryByText('content')).toBeNull();
});

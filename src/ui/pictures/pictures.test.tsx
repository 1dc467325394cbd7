import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import * as connectivity from '@/platform/connectivity';
import { ImageWithPlaceholder } from './ImageWithPlaceholder';
import { QuorlensImage } from './QuorlensImage';

jest.mock('expo-image', () => ({
  Image: jest.requireActual<typeof import('react-native')>('react-native').Image,
}));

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

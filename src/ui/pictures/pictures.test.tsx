import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text, type ViewStyle } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import * as connectivity from '@/platform/connectivity';
import { CachedImage } from './CachedImage';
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

test('an image has a height, also while it is hidden: without one, phones neither load nor show it', () => {
  render(
    <>
      <QuorlensImage imageUrl="http://house/1" accessibilityLabel="a vase" />
      <CachedImage uri="http://house/2" accessibilityLabel="a bowl" />
    </>,
  );
  expect(screen.getByLabelText('a bowl')).toHaveStyle({ height: '100%' });
  let view: ReactTestInstance | null = screen.getByLabelText('a vase', {
    includeHiddenElements: true,
  });
  for (; view?.parent; view = view.parent) {
    const style = StyleSheet.flatten(view.props.style as ViewStyle | undefined);
    if (style?.position === 'absolute') expect(style.height ?? style.bottom).toBeDefined();
  }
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

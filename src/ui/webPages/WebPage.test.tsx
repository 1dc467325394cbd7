import { act, render, screen } from '@testing-library/react-native';
import * as connectivity from '@/platform/connectivity';
import type { WebPageFrameProps } from '@/platform/WebPageFrame';
import { WebPage } from './WebPage';

let mockPage: WebPageFrameProps;
jest.mock('@/platform/WebPageFrame', () => ({
  WebPageFrame: (props: WebPageFrameProps) => {
    mockPage = props;
    return null;
  },
}));

it('asks for a page that has failed again as soon as the connection is back', () => {
  let tellConnection = (_isConnected: boolean) => {};
  jest.spyOn(connectivity, 'onConnectivityChange').mockImplementation((listener) => {
    tellConnection = listener;
    return () => undefined;
  });
  render(<WebPage source={{ uri: 'https://a.example/' }} />);
  act(() => mockPage.onLoadEnd?.({ url: '', code: -1001 }));
  expect(screen.getByText('Retry')).toBeTruthy();
  act(() => tellConnection(false));
  act(() => tellConnection(true));
  expect(screen.queryByText('Retry')).toBeNull();
});

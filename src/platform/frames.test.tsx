import { act, render, screen } from '@testing-library/react-native';
import { createRef, useEffect, useImperativeHandle, type Ref } from 'react';
import { Platform, Text } from 'react-native';
import type { WebViewProps } from 'react-native-webview';
import type { AndroidWebViewProps } from 'react-native-webview/lib/WebViewTypes';
import { HtmlFrame } from './HtmlFrame';
import { WebPageFrame, type WebPageFrameHandle } from './WebPageFrame';

let mockView: WebViewProps;
const mockOpen = jest.fn();
const mockInject = jest.fn();
const mockUseEffect = useEffect;
const mockUseHandle = useImperativeHandle;
jest.mock('react-native-webview', () => ({
  WebView: (props: WebViewProps & { ref: Ref<object> }) => {
    mockView = props;
    mockUseEffect(() => mockOpen(), []);
    mockUseHandle(props.ref, () => ({ injectJavaScript: mockInject, stopLoading: jest.fn() }));
    return null;
  },
}));

type Request = Parameters<NonNullable<WebViewProps['onShouldStartLoadWithRequest']>>[0];

/** Android says no more of a page that is to be loaded; iOS also tells of frames inside the page. */
const request = (url: string, more: Partial<Request> = {}) =>
  mockView.onShouldStartLoadWithRequest!({ url, ...more } as Request);

it('asks before a link is followed, on both phones', () => {
  const shouldLoad = jest.fn(() => false);
  render(<WebPageFrame source={{ uri: 'https://a.example/' }} shouldLoad={shouldLoad} />);
  expect(request('https://a.example/')).toBe(true);
  expect(request('https://b.example/', { isTopFrame: false })).toBe(true);
  expect(shouldLoad).not.toHaveBeenCalled();
  expect(request('https://b.example/', { isTopFrame: true, navigationType: 'click' })).toBe(false);
  expect(request('quorlens://login?code=1')).toBe(false);
  expect(shouldLoad.mock.calls).toEqual([
    ['https://b.example/', true],
    ['quorlens://login?code=1', false],
  ]);
});

/** The events of a page, as one system tells them. */
function playPage(url: string) {
  const failed = jest.fn();
  const ended = jest.fn();
  render(
    <WebPageFrame
      source={{ uri: url }}
      onError={({ code }) => failed(code)}
      onLoadEnd={({ code }) => ended(code)}
      renderLoading={() => <Text>Loading</Text>}
    />,
  );
  const tell = (event: 'onLoadStart' | 'onLoadProgress' | 'onHttpError' | 'onLoadEnd', more = {}) =>
    act(() => void mockView[event]!({ nativeEvent: { url, ...more } } as never));
  const begin = () => tell('onLoadStart', { loading: true });
  return { failed, ended, tell, begin };
}

it('fails a page of a server that is out of order, and one that never comes', () => {
  jest.useFakeTimers();
  const { failed, ended, tell, begin } = playPage('https://a.example/');
  const answer = (statusCode: number) => {
    begin();
    tell('onHttpError', { statusCode });
    tell('onLoadEnd');
  };
  // Of its first page, Android tells nothing before it comes.
  act(() => jest.advanceTimersByTime(60_000));
  answer(404);
  answer(503);
  begin();
  act(() => jest.advanceTimersByTime(60_000));
  expect(failed.mock.calls.flat()).toEqual([-1001, 503, -1001]);
  expect(ended.mock.calls.flat()).toEqual([-1001, undefined, 503, -1001]);

  begin();
  tell('onLoadProgress', { progress: 0.5 });
  act(() => jest.advanceTimersByTime(60_000));
  // A step within the page.
  tell('onLoadStart', { loading: false });
  act(() => jest.advanceTimersByTime(60_000));
  expect(failed).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});

// RNCWebViewClient.java: `onReceivedHttpError` comes with the answer's head, `doUpdateVisitedHistory`,
// the load's start, only with the page.
it('fails a page of such a server on Android, too, until it is tried again', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { failed, ended, tell, begin } = playPage('https://a.example/');
  const answer = (statusCode: number, isEmpty = false) => {
    if (statusCode >= 400) tell('onHttpError', { statusCode });
    begin();
    if (!isEmpty) tell('onLoadEnd');
  };
  [503, 500, 404, 200, 503, 200].forEach((status) => answer(status));
  answer(502, true);
  expect(failed.mock.calls.flat()).toEqual([503, 500, 503, 502]);
  expect(ended.mock.calls.flat()).toEqual([503, 500, undefined, undefined, 503, undefined, 502]);
  jest.restoreAllMocks();
});

it('sends its texts to pages that listen on the window, and to those that do on the document', () => {
  const page = createRef<WebPageFrameHandle>();
  render(<WebPageFrame ref={page} source={{ uri: 'https://a.example/' }} />);
  page.current!.postMessage(`it's "reset"`);
  const heard = jest.fn();
  const document = { dispatchEvent: heard };
  class MessageEvent {
    constructor(
      readonly type: string,
      readonly init: object,
    ) {}
  }
  new Function('document', 'MessageEvent', mockInject.mock.lastCall![0])(document, MessageEvent);
  expect(heard).toHaveBeenCalledWith({
    type: 'message',
    init: { data: `it's "reset"`, bubbles: true },
  });
});

it('shows that the next page is on its way, until something of it has come', () => {
  jest.useFakeTimers();
  const { tell, begin } = playPage('https://a.example/');
  begin();
  expect(screen.queryByText('Loading')).toBeNull();
  act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('Loading')).toBeOnTheScreen();
  tell('onLoadProgress', { progress: 0.5 });
  expect(screen.queryByText('Loading')).toBeNull();
  jest.useRealTimers();
});

it('never leaves a text for one of its links', () => {
  const press = jest.fn();
  render(<HtmlFrame label="Details" html="" onLinkPress={press} />);
  expect(request('about:blank')).toBe(true);
  expect(request('https://b.example/', { isTopFrame: false })).toBe(true);
  expect(request('https://b.example/')).toBe(false);
  expect(press.mock.calls).toEqual([['https://b.example/']]);
});

it('opens a page anew that Android has ended', () => {
  render(<WebPageFrame source={{ uri: 'https://a.example/' }} />);
  mockOpen.mockClear();
  act(() => void (mockView as AndroidWebViewProps).onRenderProcessGone!({} as never));
  expect(mockOpen).toHaveBeenCalledTimes(1);
});

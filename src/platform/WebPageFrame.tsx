import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ReactElement,
  type Ref,
} from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';
import { isServerError, neverCame, useSilence } from './pageSilence';

type PageState = {
  url: string;
  title: string;
  loading: boolean;
  canGoBack: boolean;
  canGoForward: boolean;
};

export type WebPageFrameHandle = {
  goBack: () => void;
  goForward: () => void;
  reload: () => void;
  stopLoading: () => void;
  /** The page hears the text as a "message" event. */
  postMessage: (text: string) => void;
  injectJavaScript: (script: string) => void;
};

type LoadFailure = { url: string; code: number; description: string };

export type WebPageFrameProps = {
  /** The first page; headers go with its request alone. */
  source: { uri: string; headers?: Record<string, string> };
  /** Runs in every page once it has loaded. */
  injectedJavaScript?: string;
  onNavigationChange?: (state: PageState) => void;
  /**
   * Asked before a page that the app did not open itself; false keeps the page shown now. Android
   * never tells that a link was pressed.
   */
  shouldLoad?: (url: string, isPressed?: boolean) => boolean;
  /** Texts that a page sends with `window.ReactNativeWebView.postMessage`. */
  onMessage?: (text: string) => void;
  /** `isFollowed`: the user went there from the page before. */
  onLoadStart?: (load: { url: string; isFollowed: boolean }) => void;
  /**
   * A failed load ends too, with its code. Browsers can try that very page again by `reload`, and show
   * a form that could not be sent as it was filled in.
   */
  onLoadEnd?: (end: { url: string; code?: number; canReload?: boolean }) => void;
  /**
   * Codes are those of the phone's system, -1001 for a page that never came, or the status with which
   * a server failed. Of such a page nothing is shown.
   */
  onError?: (failure: LoadFailure) => void;
  renderLoading?: () => ReactElement;
  isIncognito?: boolean;
  isCacheEnabled?: boolean;
  scrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<WebPageFrameHandle>;
};

/** A page of the web inside the app. */
export function WebPageFrame({
  source,
  injectedJavaScript,
  onNavigationChange,
  shouldLoad,
  onMessage,
  onLoadStart,
  onLoadEnd,
  onError,
  renderLoading,
  isIncognito = false,
  isCacheEnabled = true,
  scrollEnabled = true,
  style,
  testID,
  ref,
}: WebPageFrameProps) {
  const page = useRef<WebView>(null);
  const opened = useRef<string>(undefined);
  const [losses, setLosses] = useState(0);
  const failure = useRef<number>(undefined);
  const hasFailedEarly = useRef(false);
  const [hasFailed, setFailed] = useState(false);
  const silence = useSilence();

  const fail = (told: LoadFailure) => {
    failure.current = told.code;
    setFailed(true);
    onError?.(told);
  };
  const end = (url: string, code?: number) => {
    silence.end();
    opened.current = source.uri;
    // The end of a page that a server has failed was told with its answer.
    if (code !== undefined || failure.current === undefined) onLoadEnd?.({ url, code });
  };
  const awaitPage = (url: string) =>
    silence.begin(() => {
      page.current?.stopLoading();
      fail({ url, code: neverCame, description: 'The page never came' });
      end(url, neverCame);
    });

  // Android tells of a load only when something has come.
  const awaitFirst = useEffectEvent(() => awaitPage(source.uri));
  useEffect(() => awaitFirst(), [losses, source.uri]);

  useImperativeHandle(ref, () => ({
    goBack: () => page.current?.goBack(),
    goForward: () => page.current?.goForward(),
    reload: () => page.current?.reload(),
    stopLoading: () => {
      silence.end();
      page.current?.stopLoading();
    },
    // Android's own way reaches listeners of the document alone, that of iPhones those of the window.
    postMessage: (text) => {
      const event = JSON.stringify({ data: text, bubbles: true });
      const script = `document.dispatchEvent(new MessageEvent('message', ${event}));true;`;
      page.current?.injectJavaScript(script);
    },
    injectJavaScript: (script) => page.current?.injectJavaScript(`${script};true;`),
  }));

  return (
    <>
      <WebView
        key={losses}
        ref={page}
        testID={testID}
        source={source}
        style={style}
        injectedJavaScript={injectedJavaScript}
        onNavigationStateChange={onNavigationChange}
        onShouldStartLoadWithRequest={(request) => {
          const isOwn = request.url === source.uri && opened.current !== source.uri;
          // Android asks for the page alone, and doesn't say so.
          if (request.isTopFrame === false || isOwn || !shouldLoad) return true;
          const isWanted = shouldLoad(request.url, request.navigationType === 'click');
          // A redirect that isn't followed ends its load without a word.
          if (!isWanted) silence.end();
          return isWanted;
        }}
        onMessage={(event) => onMessage?.(event.nativeEvent.data)}
        onLoadStart={({ nativeEvent }) => {
          // Android calls every load "other", the first one too.
          const type = 'navigationType' in nativeEvent ? nativeEvent.navigationType : 'other';
          const isFollowed =
            Platform.OS === 'android' ? opened.current === source.uri : type === 'click';
          const { url } = nativeEvent;
          onLoadStart?.({ url, isFollowed });
          if (hasFailedEarly.current) {
            hasFailedEarly.current = false;
            return;
          }
          failure.current = undefined;
          setFailed(false);
          // Steps within a page begin, but never end.
          if (nativeEvent.loading) awaitPage(url);
        }}
        // Both systems begin with a tenth before anything has come.
        onLoadProgress={({ nativeEvent }) => nativeEvent.progress > 0.15 && silence.end()}
        onLoadEnd={({ nativeEvent }) =>
          end(nativeEvent.url, 'code' in nativeEvent ? nativeEvent.code : undefined)
        }
        onError={({ nativeEvent }) => fail(nativeEvent)}
        onHttpError={({ nativeEvent: { url, statusCode, description } }) => {
          if (!isServerError(statusCode)) return;
          // Android tells of the answer before the load that brings it.
          hasFailedEarly.current = Platform.OS === 'android';
          fail({ url, code: statusCode, description });
          // An empty answer may bring no page, and so no end.
          onLoadEnd?.({ url, code: statusCode });
        }}
        startInLoadingState
        // The system ends pages that take too much memory and leaves a white one, on Android for ever.
        onContentProcessDidTerminate={() => page.current?.reload()}
        onRenderProcessGone={() => {
          opened.current = undefined;
          setLosses(losses + 1);
        }}
        renderLoading={renderLoading}
        // Whoever shows the page tells of its failure, in the client's language; the system's words are hidden.
        renderError={() => <View style={styles.failure} />}
        incognito={isIncognito}
        cacheEnabled={isCacheEnabled}
        scrollEnabled={scrollEnabled}
        originWhitelist={['*']}
        sharedCookiesEnabled
        thirdPartyCookiesEnabled
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        setSupportMultipleWindows={false}
      />
      {hasFailed ? <View style={styles.failure} /> : null}
      {silence.isFelt ? renderLoading?.() : null}
    </>
  );
}

const styles = StyleSheet.create({
  failure: { position: 'absolute', inset: 0, backgroundColor: '#fff' },
});

import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { WebPageFrameProps } from './WebPageFrame';

const failedToLoad = -1001;

/** Everything that a page may do, except to lead the window away from the app. */
const rights =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads';

type PageWindow = Window & {
  eval: (script: string) => unknown;
  ReactNativeWebView?: { postMessage: (text: string) => void };
};

const isOwnOrigin = (url: string) =>
  new URL(url, window.location.href).origin === window.location.origin;

/** The page's document, while it is one that the browser lets this page look into. */
function readable(frame: HTMLIFrameElement | null): PageWindow | undefined {
  try {
    const page = frame?.contentWindow as PageWindow | null;
    return page?.location.href === undefined ? undefined : page;
  } catch {
    return undefined;
  }
}

/** The way back is the app's affair, also while the focus is in a page. */
function passOnEscape({ key, defaultPrevented }: KeyboardEvent): void {
  if (key !== 'Escape' || defaultPrevented) return;
  document.dispatchEvent(new KeyboardEvent('keydown', { key, cancelable: true }));
}

/**
 * Pages of the house come from the app's own origin, so they are watched and scripted as on a
 * phone; of other sites only the arrival is seen. The frame keeps its own list of visited pages
 * and always replaces: entries of its own in the window's history would lie between the app's.
 */
export function WebPageFrame({
  source,
  injectedJavaScript,
  onNavigationChange,
  shouldLoad = () => true,
  onMessage,
  onLoadStart,
  onLoadEnd,
  onError,
  renderLoading,
  style,
  testID,
  ref,
}: WebPageFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const visited = useRef<{ urls: string[]; place: number }>({ urls: [], place: -1 });
  // Which source has arrived, and how many of its pages.
  const [shown, setShown] = useState({ source: '', pages: 0 });
  const isWaiting = shown.source !== source.uri;

  const tell = (url: string, loading: boolean) => {
    const { urls, place } = visited.current;
    const title = readable(frame.current)?.document.title ?? '';
    const canGoBack = place > 0;
    const canGoForward = place < urls.length - 1;
    onNavigationChange?.({ url, title, loading, canGoBack, canGoForward });
  };

  const load = (url: string, isFollowed: boolean) => {
    onLoadStart?.({ url, isFollowed });
    tell(url, true);
    frame.current?.contentWindow?.location.replace(url);
  };

  const follow = (url: string) => {
    const { urls, place } = visited.current;
    visited.current = { urls: [...urls.slice(0, place + 1), url], place: place + 1 };
    load(url, true);
  };

  const step = (by: 1 | -1) => {
    const { urls, place } = visited.current;
    const url = urls[place + by];
    if (url === undefined) return;
    visited.current.place += by;
    load(url, false);
  };

  const open = useEffectEvent(async (isCurrent: () => boolean) => {
    const { uri, headers } = source;
    visited.current = { urls: [uri], place: 0 };
    // A frame sends no headers: the house answers this request with a cookie that stands for them.
    if (headers && isOwnOrigin(uri)) await fetch(uri, { headers }).catch(() => undefined);
    if (isCurrent()) load(uri, false);
  });
  const headerText = JSON.stringify(source.headers);
  useEffect(() => {
    let isCurrent = true;
    void open(() => isCurrent);
    return () => {
      isCurrent = false;
    };
  }, [source.uri, headerText]);

  const hear = useEffectEvent((event: MessageEvent) => {
    if (event.source === frame.current?.contentWindow && typeof event.data === 'string') {
      onMessage?.(event.data);
    }
  });
  useEffect(() => {
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);

  const press = useEffectEvent((event: MouseEvent) => {
    const link = (event.target as Element | null)?.closest?.<HTMLAnchorElement>('a[href]');
    if (!link || event.defaultPrevented || event.button !== 0) return;
    // Such a link is a button of the page's own and leads nowhere.
    if (link.protocol === 'javascript:') return;
    event.preventDefault();
    if (shouldLoad(link.href, true)) follow(link.href);
  });
  useEffect(() => {
    const page = readable(frame.current)?.document;
    page?.addEventListener('click', press);
    page?.addEventListener('keydown', passOnEscape);
    return () => {
      page?.removeEventListener('click', press);
      page?.removeEventListener('keydown', passOnEscape);
    };
  }, [shown.pages]);

  const arrived = () => {
    const page = readable(frame.current);
    const { urls, place } = visited.current;
    const asked = urls[place] ?? '';
    if (page?.location.href === 'about:blank') return;
    setShown({ source: source.uri, pages: shown.pages + 1 });
    if (!page) {
      // Nobody may look into a page of another site, but one of the own origin must be readable.
      const code = isOwnOrigin(asked) ? failedToLoad : undefined;
      if (code) onError?.({ url: asked, code, description: 'The page could not be loaded' });
      tell(asked, false);
      onLoadEnd?.({ url: asked, code });
      return;
    }
    const url = page.location.href;
    // A form, a script or a redirect led here without a link that could be asked about.
    if (url !== new URL(asked, window.location.href).href) {
      if (!shouldLoad(url, false)) return page.location.replace('about:blank');
      if (place > 0 || !isWaiting)
        visited.current = { urls: [...urls.slice(0, place + 1), url], place: place + 1 };
      else visited.current = { urls: [url], place: 0 };
    }
    page.ReactNativeWebView = { postMessage: (text) => onMessage?.(String(text)) };
    if (injectedJavaScript) page.eval(injectedJavaScript);
    tell(url, false);
    onLoadEnd?.({ url });
  };

  useImperativeHandle(ref, () => ({
    goBack: () => step(-1),
    goForward: () => step(1),
    reload: () => load(visited.current.urls[visited.current.place] ?? source.uri, false),
    stopLoading: () => readable(frame.current)?.stop(),
    postMessage: (text) => frame.current?.contentWindow?.postMessage(text, '*'),
    injectJavaScript: (script) => readable(frame.current)?.eval(script),
  }));

  return (
    <View style={[styles.container, style]} testID={testID}>
      <iframe
        ref={frame}
        title={source.uri}
        sandbox={rights}
        allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
        onLoad={arrived}
        style={StyleSheet.flatten(styles.frame) as React.CSSProperties}
      />
      {isWaiting ? (
        <View style={styles.waiting}>
          {renderLoading?.() ?? <ActivityIndicator color="#666" />}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  frame: { borderWidth: 0, width: '100%', height: '100%' },
  waiting: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
});

import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { guardWindow } from './guardWindow';
import { findTrouble, isOwnOrigin, readForm, type SentForm } from './pageRequests';
import { isServerError, neverCame, useSilence } from './pageSilence';
import { pageStepsLeft } from './pageSteps';
import { surfaceChanged } from './secondPress';
import type { WebPageFrameProps } from './WebPageFrame';

/** Everything that a page may do, except to lead the window away from the app. */
const rights =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads';

type PageWindow = Window & {
  eval: (script: string) => unknown;
  ReactNativeWebView?: { postMessage: (text: string) => void };
};

/** The page's document, while it is one that the browser lets this page look into. */
function readable(frame: HTMLIFrameElement | null): PageWindow | undefined {
  try {
    const page = frame?.contentWindow as PageWindow | null;
    return page?.location.href === undefined ? undefined : page;
  } catch {
    return undefined;
  }
}

/** The code of a page that came and is none; of other sites' pages nothing can be told. */
function failureOf(page: PageWindow | undefined, asked: string): number | undefined {
  if (!page) return isOwnOrigin(asked) ? neverCame : undefined;
  const [load] = page.performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  const status = load?.responseStatus ?? 200;
  return isServerError(status) ? status : undefined;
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
  const [hasFailed, setFailed] = useState(false);
  const silence = useSilence();
  const isComing = isWaiting || silence.isFelt;
  const steps = useRef({ isAwaited: false, left: 0 });
  const request = useRef<AbortController>(undefined);
  const form = useRef({ isSending: false, isKept: false });

  const tell = (url: string, loading: boolean) => {
    const { urls, place } = visited.current;
    const title = readable(frame.current)?.document.title ?? '';
    if (title && frame.current) frame.current.title = title;
    const canGoBack = place > 0;
    const canGoForward = place < urls.length - 1;
    onNavigationChange?.({ url, title, loading, canGoBack, canGoForward });
  };

  const end = (url: string, code?: number, isFormKept = false) => {
    silence.end();
    form.current.isKept = isFormKept;
    setShown(({ pages }) => ({ source: source.uri, pages: pages + 1 }));
    setFailed(code !== undefined);
    if (code) onError?.({ url, code, description: 'The page could not be loaded' });
    tell(url, false);
    onLoadEnd?.({ url, code, canReload: true });
  };

  /** A form, a script or a redirect led here without a link that could be asked about. */
  const mayStay = (url: string): boolean => {
    const { urls, place } = visited.current;
    if (url === new URL(urls[place] ?? '', window.location.href).href) return true;
    if (!shouldLoad(url, false)) {
      silence.end();
      return false;
    }
    if (place > 0 || !isWaiting)
      visited.current = { urls: [...urls.slice(0, place + 1), url], place: place + 1 };
    else visited.current = { urls: [url], place: 0 };
    return true;
  };

  const arrived = () => {
    const page = readable(frame.current);
    if (page?.location.href === 'about:blank') return;
    if (!steps.current.isAwaited) steps.current.left += 1;
    steps.current.isAwaited = false;
    const asked = visited.current.urls[visited.current.place] ?? '';
    const code = failureOf(page, asked);
    if (!page) return end(asked, code);
    const url = page.location.href;
    if (!mayStay(url)) return page.location.replace('about:blank');
    if (!code) {
      page.ReactNativeWebView = { postMessage: (text) => onMessage?.(String(text)) };
      if (injectedJavaScript) page.eval(injectedJavaScript);
    }
    end(url, code);
  };

  /** A page whose text is there is shown, though pictures may still be missing. */
  const awaitPage = (url: string) => {
    const last = readable(frame.current)?.document;
    silence.begin(() => {
      const page = readable(frame.current);
      const isThere = page && page.document !== last && page.document.readyState !== 'loading';
      if (isThere) return arrived();
      // Browsers pass over another try for a page that is still on its way.
      page?.stop();
      const { isSending } = form.current;
      request.current?.abort();
      end(url, neverCame, isSending);
    });
  };

  /** Calls off what was asked for before: it would hold up the next request, or come after it. */
  const begin = (url: string): AbortSignal => {
    request.current?.abort();
    request.current = new AbortController();
    awaitPage(url);
    return request.current.signal;
  };

  const show = (url: string) => {
    steps.current.isAwaited = true;
    silence.soften();
    frame.current?.contentWindow?.location.replace(url);
  };

  const load = async (url: string, isFollowed: boolean) => {
    onLoadStart?.({ url, isFollowed });
    tell(url, true);
    const signal = begin(url);
    const headers = url === source.uri ? source.headers : undefined;
    const trouble = await findTrouble(url, { headers, signal });
    if (signal.aborted) return;
    if (trouble) return end(url, trouble);
    show(url);
  };

  /** Sent by the browser itself, a form would leave a step in the window's history, and fail unseen. */
  const post = async ({ url, body }: SentForm) => {
    // Two fast presses are one form.
    if (form.current.isSending) return;
    form.current.isSending = true;
    const signal = begin(url);
    try {
      const answer = await fetch(url, { method: 'POST', body, signal });
      void answer.body?.cancel();
      if (isServerError(answer.status)) return end(url, answer.status, true);
      // The house answers each form with the address of a page that says what has come of it.
      if (mayStay(answer.url)) show(answer.url);
    } catch {
      if (!signal.aborted) end(url, neverCame, true);
    } finally {
      form.current.isSending = false;
    }
  };

  const follow = (url: string) => {
    const { urls, place } = visited.current;
    // As in browsers, a second tap, or a link to the page itself, is no further step.
    if (url !== urls[place])
      visited.current = { urls: [...urls.slice(0, place + 1), url], place: place + 1 };
    void load(url, true);
  };

  const step = (by: 1 | -1) => {
    const { urls, place } = visited.current;
    const url = urls[place + by];
    if (url === undefined) return;
    visited.current.place += by;
    void load(url, false);
  };

  const open = useEffectEvent(() => {
    visited.current = { urls: [source.uri], place: 0 };
    void load(source.uri, false);
  });
  const headerText = JSON.stringify(source.headers);
  useEffect(() => {
    open();
    return () => request.current?.abort();
  }, [source.uri, headerText]);

  useEffect(() => {
    const own = steps.current;
    return () => {
      if (own.left > 0) pageStepsLeft.emit(own.left);
    };
  }, []);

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
    // A place on the same page is no page to wait for.
    const [here] = link.ownerDocument.URL.split('#');
    if (link.hash && link.href.startsWith(`${here}#`))
      link.ownerDocument.location.replace(link.href);
    else if (shouldLoad(link.href, true)) follow(link.href);
  });
  const send = useEffectEvent((event: SubmitEvent) => {
    if (event.defaultPrevented) return;
    const form = readForm(event);
    // Another site tells the app nothing: the browser sends the form itself.
    if (!isOwnOrigin(form.url)) return awaitPage(form.url);
    event.preventDefault();
    if (form.isPost) void post(form);
    else if (shouldLoad(form.url, false)) follow(form.url);
  });
  const uncovered = useEffectEvent(() => {
    // Only what is waited for comes under a hand: the sale room's live picture doesn't.
    if (renderLoading && shown.pages > 0) surfaceChanged();
  });
  useLayoutEffect(() => uncovered(), [shown.pages]);
  useEffect(() => {
    const page = readable(frame.current);
    // By the time they go, the frame may show a page that the browser lets nobody touch.
    const listening = new AbortController();
    const { signal } = listening;
    if (page) guardWindow(page, signal);
    page?.document.addEventListener('click', press, { signal });
    page?.document.addEventListener('keydown', passOnEscape, { signal });
    page?.addEventListener('submit', send, { signal });
    return () => listening.abort();
  }, [shown.pages]);

  useImperativeHandle(ref, () => ({
    goBack: () => step(-1),
    goForward: () => step(1),
    reload: () => {
      const url = visited.current.urls[visited.current.place] ?? source.uri;
      if (form.current.isKept) return end(url);
      if (hasFailed) setShown({ ...shown, source: '' });
      void load(url, false);
    },
    stopLoading: () => {
      silence.end();
      request.current?.abort();
      readable(frame.current)?.stop();
    },
    postMessage: (text) => frame.current?.contentWindow?.postMessage(text, '*'),
    injectJavaScript: (script) => readable(frame.current)?.eval(script),
  }));

  return (
    <View style={[styles.container, style]} testID={testID}>
      <iframe
        ref={frame}
        // Until the page has told its own title.
        title={new URL(source.uri, window.location.href).hostname}
        data-address={source.uri}
        sandbox={rights}
        allow="autoplay; encrypted-media; fullscreen; picture-in-picture"
        onLoad={arrived}
        style={StyleSheet.flatten(styles.frame) as React.CSSProperties}
      />
      {isComing || hasFailed ? (
        <View style={styles.cover}>{isComing ? renderLoading?.() : null}</View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  frame: { borderWidth: 0, width: '100%', height: '100%' },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
});

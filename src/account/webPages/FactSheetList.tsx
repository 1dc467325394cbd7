import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getViewingRoomUrlVersionedAsync } from '@/core/versionedUrls';
import { hideFirstOfClass } from '@/core/vocabulary/constants';
import type { ScreenProps } from '@/navigation/screenArguments';
import { useBackHandler } from '@/navigation/screenLifecycle';
import { renderLoading, SitePage, useAuthHeader } from '@/navigation/SitePage';
import { usePageHistory } from '@/navigation/WebViewNavigationBar';
import { color } from '@/ui/theme';
import { isAndroid } from '@/utils';

declare module '@/navigation/screenArguments' {
  interface ScreenArguments {
    FactSheetList: { codePushBundleVersion?: string };
  }
}

/** Hides the page's chat buttons, which come late, and brings its own messages to the app. */
export const patchPostMessageJsCode = `(function(){
setTimeout(function(){${hideFirstOfClass('hero-launcher-container')}${hideFirstOfClass('fc-widget-normal')}},1000);
window.postMessage=function(data){window.ReactNativeWebView.postMessage(data);};
})();true;`;

/** The viewing room: what the client's specialist has put together for them. */
export function FactSheetList({ codePushBundleVersion }: ScreenProps<'FactSheetList'>) {
  const [url, setUrl] = useState<string>();
  const { page, bar, canGoBack, setHistory } = usePageHistory();
  const headers = useAuthHeader();

  useEffect(
    () => void getViewingRoomUrlVersionedAsync(codePushBundleVersion).then(setUrl),
    [codePushBundleVersion],
  );

  useBackHandler(() => {
    page.current?.goBack();
    // In a browser the step back that the page cannot take is the app's own.
    return isAndroid || canGoBack;
  });

  return (
    <View style={[styles.screen, bar && styles.aboveBar]}>
      {url === undefined ? (
        renderLoading()
      ) : (
        <SitePage
          ref={page}
          url={url}
          headers={headers}
          injectedJavaScript={patchPostMessageJsCode}
          onNavigationChange={setHistory}
          onMessage={(message) => {
            if (message === 'canGoBack' || message === 'canGoForward') {
              setHistory((history) => ({ ...history, [message]: true }));
            }
          }}
        />
      )}
      {bar}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  aboveBar: { paddingBottom: 64 },
});

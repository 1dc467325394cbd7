import { useEffect, useRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Auction } from '@/api/auction';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { textsOf } from '@/localisation/translations';
import { showAlert } from '@/platform/alert';
import { canOpenAddress, openAddress } from '@/platform/links';
import { shareLink } from '@/platform/share';
import { useClientLeft } from '@/session/useClientLeft';
import { color } from '@/ui/theme';
import { WebPage } from '@/ui/webPages/WebPage';
import { leave } from './commands';
import type { ArgumentsOf } from './screenArguments';
import { useTopBarButtons } from './screenLifecycle';
import { DeepLinkUrlType, getDeepLinkUrlType, isContactAddress, pageSource } from './siteAddresses';
import { buttonType } from './topBar';
import { navigateToTarnelLotFromURL } from './urlRouting';
import { followAuctionLink } from './webViewLinks';
import { usePageHistory } from './WebViewNavigationBar';
import { clearStore, dismissalType, type DismissalType } from './webViewStore';

declare module './screenArguments' {
  interface ScreenArguments {
    WebView: {
      url: string;
      /** Sent with the request for the first page. */
      headers?: Record<string, string>;
      /** Runs in every page. */
      injectedJS?: string;
      extraStyle?: StyleProp<ViewStyle>;
      onMessage?: (text: string) => void;
      /** Told when the user leaves for another page. */
      interactionCallback?: (url: string, componentId: string, type: DismissalType) => void;
      routeToNativeAuctionLinks?: boolean;
      /** A link to a sale closes the page instead of opening the sale: its page lies beneath. */
      dismissOnNavigation?: boolean;
      /** The auction whose page this is. */
      context?: Auction;
      isIncognito?: boolean;
      isCacheEnabled?: boolean;
    };
  }
}

export function shareContent(title: string, url: string, message?: string): void {
  const text = message || url;
  shareLink({ title, message: text, url }).catch((error: unknown) =>
    logException({
      error,
      errorMessage: `Failed to share content (${text})`,
      metadata: { level: Severity.Error, tags: { section: Section.Navigation } },
    }),
  );
}

/** Leaves mail and calls to the system's programs. */
async function reachSomebody(url: string): Promise<void> {
  try {
    if (await canOpenAddress(url)) await openAddress(url);
    else showAlert(StringConstants.urlNotSupported());
  } catch {
    showAlert(StringConstants.mailtoError());
  }
}

/** A page of the web under the app's own bar, or inside another screen. */
export function WebViewScreen({
  url,
  headers,
  injectedJS = '',
  componentId,
  extraStyle,
  onMessage,
  interactionCallback,
  routeToNativeAuctionLinks = true,
  dismissOnNavigation = false,
  context,
  isIncognito,
  isCacheEnabled,
}: ArgumentsOf<'WebView'> & { componentId: string }) {
  const { page, bar, setHistory } = usePageHistory();
  // The first page is shown whatever its address and its redirects say: the app has chosen it, perhaps
  // because the screen that belongs there could not be opened.
  const hasArrived = useRef(false);

  // What an earlier page left behind must not be followed when this one closes.
  useEffect(clearStore, []);

  // By these the site knows a client, and goes on knowing them.
  useClientLeft(() => {
    if (headers) void leave(componentId);
  });

  useTopBarButtons((buttonId) => {
    if (buttonId === buttonType.Share) {
      shareContent(textsOf('WebView_Component').webContent_string(), url);
    }
  });

  const shouldLoad = (address: string): boolean => {
    if (isContactAddress(address)) {
      void reachSomebody(address);
      return false;
    }
    const isRouted = routeToNativeAuctionLinks && hasArrived.current;
    const type = isRouted ? getDeepLinkUrlType(address) : undefined;
    if (type === DeepLinkUrlType.TarnelLot) {
      void navigateToTarnelLotFromURL(address, 'WebView');
      return false;
    }
    if (type === DeepLinkUrlType.TarnelAuction) {
      followAuctionLink(componentId, address, dismissOnNavigation, context);
      return false;
    }
    return true;
  };

  return (
    <View style={[styles.page, extraStyle]}>
      <WebPage
        ref={page}
        source={pageSource(url, headers)}
        injectedJavaScript={`(function(){${injectedJS}})();`}
        shouldLoad={shouldLoad}
        onMessage={onMessage}
        onLoadStart={(load) => {
          if (load.isFollowed)
            interactionCallback?.(load.url, componentId, dismissalType.openNatively);
        }}
        onLoadEnd={() => {
          hasArrived.current = true;
        }}
        onNavigationChange={setHistory}
        isIncognito={isIncognito}
        isCacheEnabled={isCacheEnabled}
      />
      {bar}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, position: 'relative', backgroundColor: color.white },
});

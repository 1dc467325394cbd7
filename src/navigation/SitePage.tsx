import { useEffect, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import {
  getAuthHeaderForWebview,
  getToken,
  isLoggedIn,
  retryTokenRefresh,
  useIsLoggedIn,
  useIsTokenMissing,
  useTokenInfo,
} from '@/session/auth';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
import { RetryOverlay } from '@/ui/loading/RetryOverlay';
import { color, colorToText } from '@/ui/theme';
import { WebPage } from '@/ui/webPages/WebPage';
import { isContactAddress, pageSource } from './siteAddresses';
import { openUrl } from './webPages';

export const renderLoading = () => (
  <View style={styles.loading}>
    <QuorlensActivityIndicator color={colorToText('NavyBlueTwo')} />
  </View>
);

/**
 * By which the house's site knows the client; it would ask one whose token can't be had at the moment
 * to sign in. The first token serves: a later one would load the page anew under the client's hands.
 */
export function useAuthHeader(): Record<string, string> | undefined {
  const [header, setHeader] = useState<Record<string, string>>();
  const tokens = useTokenInfo();
  const isClient = useIsLoggedIn();
  useEffect(() => void retryTokenRefresh(), []);
  useEffect(() => {
    void getToken().then((latest) => {
      if (latest || !isLoggedIn()) setHeader((known) => known ?? getAuthHeaderForWebview(latest));
    });
  }, [tokens, isClient]);
  return header;
}

/** Stands in the place of a page until it is known who the client is. */
export function AwaitedHeader({ onClose }: { onClose?: () => void }) {
  if (!useIsTokenMissing()) return renderLoading();
  return (
    <RetryOverlay
      message={StringConstants.pleaseCheckYourConnectionAndTryAgainLater()}
      onRetry={() => void retryTokenRefresh()}
      onClose={onClose}
    />
  );
}

type Props = Omit<ComponentProps<typeof WebPage>, 'source' | 'renderLoading'> & {
  url: string;
  /** None while they are not known: the page waits for them. */
  headers?: Record<string, string>;
};

/** A page of the house's site that fills a screen. */
export function SitePage({ url, headers, shouldLoad, ...page }: Props) {
  if (!headers) return <AwaitedHeader onClose={page.onClose} />;
  return (
    <View style={styles.page}>
      <WebPage
        {...page}
        source={pageSource(url, headers)}
        shouldLoad={(address, isPressed) => {
          if (!isContactAddress(address)) return shouldLoad?.(address, isPressed) ?? true;
          void openUrl(address);
          return false;
        }}
        renderLoading={renderLoading}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  loading: { position: 'absolute', inset: 0, backgroundColor: color.white },
});

import { useEffect, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAuthHeaderForWebview, getToken } from '@/session/auth';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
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
 * By which the house's site knows the client. It is asked for once: a later token would load the
 * page anew under the client's hands.
 */
export function useAuthHeader(): Record<string, string> | undefined {
  const [header, setHeader] = useState<Record<string, string>>();
  useEffect(() => {
    getToken().then(
      (tokens) => setHeader(getAuthHeaderForWebview(tokens)),
      () => setHeader(getAuthHeaderForWebview()),
    );
  }, []);
  return header;
}

type Props = Omit<ComponentProps<typeof WebPage>, 'source' | 'renderLoading'> & {
  url: string;
  /** None while they are not known: the page waits for them. */
  headers?: Record<string, string>;
};

/** A page of the house's site that fills a screen. */
export function SitePage({ url, headers, shouldLoad, ...page }: Props) {
  if (!headers) return renderLoading();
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

import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { WebPageFrame, type WebPageFrameProps } from '@/platform/WebPageFrame';
import { getAuthHeaderForWebview, getToken } from '@/session/auth';
import { QuorlensActivityIndicator } from '@/ui/QuorlensActivityIndicator';
import { color, colorToText } from '@/ui/theme';
import { RetryOverlay } from './RetryOverlay';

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

type Props = Omit<WebPageFrameProps, 'source' | 'renderLoading' | 'onError'> & {
  url: string;
  /** None while they are not known: the page waits for them. */
  headers?: Record<string, string>;
  /** The way out when the page cannot be had, for screens without a bar. */
  onClose?: () => void;
};

/** A page of the house's site that fills a screen. */
export function SitePage({ url, headers, onClose, ...page }: Props) {
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  if (!headers) return renderLoading();
  return (
    <View style={styles.page}>
      <WebPageFrame
        key={attempt}
        {...page}
        source={{ uri: url, headers }}
        renderLoading={renderLoading}
        onError={() => setFailed(true)}
      />
      {hasFailed ? (
        <RetryOverlay
          message={StringConstants.pleaseCheckYourConnectionAndTryAgainLater()}
          onRetry={() => {
            setFailed(false);
            setAttempt(attempt + 1);
          }}
          onClose={onClose}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.white },
  loading: { position: 'absolute', inset: 0, backgroundColor: color.white },
});

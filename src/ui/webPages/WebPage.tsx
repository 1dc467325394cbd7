import { useState } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { WebPageFrame, type WebPageFrameProps } from '@/platform/WebPageFrame';
import { RetryOverlay } from '../loading/RetryOverlay';
import { WebViewLoadingIndicator } from './WebViewLoadingIndicator';

type Props = WebPageFrameProps & {
  /** The way out when the page cannot be had, for screens without a bar. */
  onClose?: () => void;
};

/** A page of the web that offers another try when it cannot be had. */
export function WebPage({ onClose, ...page }: Props) {
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  return (
    <>
      <WebPageFrame
        key={attempt}
        renderLoading={() => <WebViewLoadingIndicator />}
        {...page}
        // A page that comes late is shown all the same.
        onLoadEnd={(end) => {
          setFailed(end.code !== undefined);
          page.onLoadEnd?.(end);
        }}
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
    </>
  );
}

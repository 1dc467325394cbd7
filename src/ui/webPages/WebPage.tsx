import { useEffect, useEffectEvent, useState } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import { WebPageFrame, type WebPageFrameProps } from '@/platform/WebPageFrame';
import { whenBack } from '@/core/whenBack';
import { RetryOverlay } from '../loading/RetryOverlay';
import { WebViewLoadingIndicator } from './WebViewLoadingIndicator';

type Props = WebPageFrameProps & {
  /** The way out when the page cannot be had, for screens without a bar. */
  onClose?: () => void;
};

/** A page of the web. One that cannot be had is tried again with the connection, or when asked for. */
export function WebPage({ onClose, ...page }: Props) {
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);
  const retry = () => {
    setFailed(false);
    setAttempt(attempt + 1);
  };
  const tryAgain = useEffectEvent(retry);
  useEffect(() => (hasFailed ? whenBack(() => tryAgain()) : undefined), [hasFailed]);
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
          onRetry={retry}
          onClose={onClose}
        />
      ) : null}
    </>
  );
}

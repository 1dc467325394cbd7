import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StringConstants } from '@/localisation/stringConstants';
import {
  WebPageFrame,
  type WebPageFrameHandle,
  type WebPageFrameProps,
} from '@/platform/WebPageFrame';
import { onResume } from '@/core/onResume';
import { RetryOverlay } from '../loading/RetryOverlay';
import { WebViewLoadingIndicator } from './WebViewLoadingIndicator';

type Props = WebPageFrameProps & {
  /** The way out when the page cannot be had, for screens without a bar. */
  onClose?: () => void;
};

/** A page of the web. One that cannot be had is tried again with the connection, or when asked for. */
export function WebPage({ onClose, ref, ...page }: Props) {
  const frame = useRef<WebPageFrameHandle>(null);
  useImperativeHandle(ref, () => frame.current as WebPageFrameHandle);
  const [attempt, setAttempt] = useState(0);
  const [failure, setFailure] = useState<{ canReload?: boolean }>();
  const hasFailed = failure !== undefined;
  const retry = () => {
    setFailure(undefined);
    if (failure?.canReload) frame.current?.reload();
    else setAttempt(attempt + 1);
  };
  const tryAgain = useEffectEvent(retry);
  useEffect(() => (hasFailed ? onResume(() => tryAgain()) : undefined), [hasFailed]);
  return (
    <>
      <WebPageFrame
        key={attempt}
        renderLoading={() => <WebViewLoadingIndicator />}
        {...page}
        ref={frame}
        // A page that comes late is shown all the same.
        onLoadEnd={(end) => {
          setFailure(end.code === undefined ? undefined : end);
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

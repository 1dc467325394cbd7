import { StringConstants } from '@/localisation/stringConstants';
import { RetryOverlay } from '../loading/RetryOverlay';

type Props = {
  hasInternet?: boolean;
  timedOut?: boolean;
  onReload: () => void;
  testID?: string;
};

/** Covers a web page that cannot be had: there is no connection, or the page never came. */
export const NoConnectionOverlay = ({
  hasInternet = false,
  timedOut = false,
  onReload,
  testID,
}: Props) =>
  !hasInternet || timedOut ? (
    <RetryOverlay
      message={StringConstants.pleaseCheckYourConnectionAndTryAgainLater()}
      onRetry={onReload}
      testID={testID}
    />
  ) : null;

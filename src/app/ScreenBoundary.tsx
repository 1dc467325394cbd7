import { Component, Suspense, type ReactNode } from 'react';
import { captureException, createTags } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { QuorlensActivityIndicator } from '@/ui/loading/QuorlensActivityIndicator';
import { RetryOverlay } from '@/ui/loading/RetryOverlay';
import { color } from '@/ui/theme';

type Props = { children: ReactNode };

/** A screen that fails takes neither its bar nor the rest of the app with it. */
export class ScreenBoundary extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: Error) {
    captureException(
      error,
      'A screen could not be drawn',
      'error',
      createTags(undefined, 'navigation'),
    );
  }

  override render() {
    if (!this.state.hasFailed) {
      return (
        <Suspense fallback={<QuorlensActivityIndicator color={color.grey60} />}>
          {this.props.children}
        </Suspense>
      );
    }
    return (
      <RetryOverlay
        message={StringConstants.errorUnknown()}
        onRetry={() => this.setState({ hasFailed: false })}
      />
    );
  }
}

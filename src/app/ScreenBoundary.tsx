import { Component, type ReactNode } from 'react';
import { captureException, createTags } from '@/core/errors/errorReporting';
import { StringConstants } from '@/localisation/stringConstants';
import { RetryOverlay } from '@/ui/loading/RetryOverlay';

type Props = {
  /** The screen's top bar holds it: there is no room to tell of a failure. */
  isInBar?: boolean;
  children: ReactNode;
};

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
    if (!this.state.hasFailed) return this.props.children;
    if (this.props.isInBar) return null;
    return (
      <RetryOverlay
        message={StringConstants.unknownError()}
        onRetry={() => this.setState({ hasFailed: false })}
      />
    );
  }
}

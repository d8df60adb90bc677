import { Component, type ReactNode } from 'react';
import { logger } from '@/core/logger';

interface LocalErrorBoundaryProps {
  children?: ReactNode;
  /** Renders the fallback; nothing is shown without it. `retry` renders the children once more. */
  fallback?: (retry: () => void) => ReactNode;
}

/**
 * An error boundary. When its children fail to render, it logs the error and leaves them out, and the rest of the
 * screen stays. Wrap hints, cards, badges and analytics in it. Whole screens need a fallback.
 */
export class LocalErrorBoundary extends Component<LocalErrorBoundaryProps, { readonly hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    logger.error(error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.fallback?.(() => this.setState({ hasFailed: false }));
  }
}

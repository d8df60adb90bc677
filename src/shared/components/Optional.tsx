import { Component, type ReactNode } from 'react';
import { logger } from '@/core/logger';

interface OptionalProps {
  children?: ReactNode;
  /** Stands in place of what could not be drawn: nothing, unless given. `again` draws that anew. */
  instead?: (again: () => void) => ReactNode;
}

/**
 * For whatever keeps a screen company: hints, cards, badges, analytics. When it fails to draw, or in an effect, it is left
 * out and logged, and the screen stands.
 */
export class Optional extends Component<OptionalProps, { readonly hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    logger.error(error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.instead?.(() => this.setState({ hasFailed: false }));
  }
}

import { Component, type ReactNode } from 'react';
import { logger } from '@/core/logger';

interface OptionalProps {
  children?: ReactNode;
  /** Stands in place of what could not be drawn: nothing, unless given. `again` draws that anew. */
  instead?: (again: () => void) => ReactNode;
}

/**
 * Keeps a failure to itself. What fails to draw, or in an effect, is logged and left out, and everything around it stands.
 * For whatever keeps a screen company: hints, cards, badges, analytics. Whole screens have something to say `instead`.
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

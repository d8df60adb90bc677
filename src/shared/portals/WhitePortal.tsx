import type { ReactNode } from 'react';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { usePortalContext } from './PortalProvider';

/** Renders the children of the `BlackPortal` with the same name. */
export function WhitePortal({ name }: { name: string }): ReactNode {
  const drawn = usePortalContext().portals[name];
  return drawn && <LocalErrorBoundary>{drawn}</LocalErrorBoundary>;
}

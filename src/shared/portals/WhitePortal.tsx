import type { ReactNode } from 'react';
import { LocalErrorBoundary } from '@/shared/components/LocalErrorBoundary';
import { usePortalContext } from './PortalProvider';

/** Renders the children of the `BlackPortal` with the same name. */
export function WhitePortal({ name }: { name: string }): ReactNode {
  const content = usePortalContext().portals[name];
  return content && <LocalErrorBoundary>{content}</LocalErrorBoundary>;
}

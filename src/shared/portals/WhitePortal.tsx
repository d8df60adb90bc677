import type { ReactNode } from 'react';
import { Optional } from '@/shared/components/Optional';
import { usePortalContext } from './PortalProvider';

/** Renders the children of the `BlackPortal` with the same name. */
export function WhitePortal({ name }: { name: string }): ReactNode {
  const drawn = usePortalContext().portals[name];
  return drawn && <Optional>{drawn}</Optional>;
}

import type { ReactNode } from 'react';
import { Optional } from '@/shared/components/Optional';
import { usePortalContext } from './PortalProvider';

/** Where the `BlackPortal` of that name comes out. */
export function WhitePortal({ name }: { name: string }): ReactNode {
  const drawn = usePortalContext().portals[name];
  return drawn && <Optional>{drawn}</Optional>;
}

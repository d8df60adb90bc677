import type { ReactNode } from 'react';
import { usePortalContext } from './PortalProvider';

/** Where the `BlackPortal` of that name comes out. */
export function WhitePortal({ name }: { name: string }): ReactNode {
  return usePortalContext().portals[name];
}

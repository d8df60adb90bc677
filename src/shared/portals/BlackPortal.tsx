import { type ReactNode, useEffect } from 'react';
import { usePortalContext } from './PortalProvider';

interface BlackPortalProps {
  /** Must not change while the portal is mounted. */
  name: string;
  children?: ReactNode;
}

/**
 * Renders its children in the `WhitePortal` of the same name, with the theme, the store and the navigation of that
 * place. If two portals share a name, the last one to render wins, and the first one to unmount empties the place.
 */
export function BlackPortal({ name, children }: BlackPortalProps): ReactNode {
  const { setPortal: updatePortal } = usePortalContext();
  useEffect(() => {
    updatePortal({ name, component: children });
    return () => updatePortal({ name, component: undefined });
  }, [updatePortal, name, children]);
  return null;
}

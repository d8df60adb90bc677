import { type ReactNode, useEffect } from 'react';
import { usePortalContext } from './PortalProvider';

interface BlackPortalProps {
  /** Stays the same for as long as the portal is there. */
  name: string;
  children?: ReactNode;
}

/**
 * Draws its children at the `WhitePortal` of that name, and nothing here. They take the theme, the store and the
 * navigation from there. Of two with one name the last one to draw wins, and the first one to close empties the place.
 */
export function BlackPortal({ name, children }: BlackPortalProps): ReactNode {
  const { setPortal: send } = usePortalContext();
  useEffect(() => {
    send({ name, component: children });
    return () => send({ name, component: undefined });
  }, [send, name, children]);
  return null;
}

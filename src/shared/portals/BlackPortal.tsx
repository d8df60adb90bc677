import { type ReactNode, useEffect } from 'react';
import { usePortalContext } from './PortalProvider';

interface BlackPortalProps {
  /** Must not change while the portal is mounted. */
  name: string;
  children?: ReactNode;
}

/**
 * Renders its children in the `WhitePortal` of the same name, with the theme, the store and the navigation of that
 * place. If two portals share a name, the last one to render wins, and the first one to unmount clears the place.
 */
export function BlackPortal({ name, children }: BlackPortalProps): ReactNode {
  const { setPortal: send } = usePortalContext();
  useEffect(() => {
    send({ name, component: children });
    return () => send({ name, component: undefined });
  }, [send, name, children]);
  return null;
}

import { createContext, type ReactNode, useContext, useReducer } from 'react';

interface Portal {
  readonly name: string;
  readonly component: ReactNode;
}

interface Portals {
  /** The content of each `WhitePortal`, by name. */
  readonly portals: Readonly<Record<string, ReactNode>>;
  setPortal: (portal: Portal) => void;
}

const PortalContext = createContext<Portals>({ portals: {}, setPortal: () => {} });

export const usePortalContext = () => useContext(PortalContext);

/**
 * Lets screens render above the navigators: the children of a `BlackPortal` appear in the `WhitePortal` of the same
 * name.
 */
export function PortalProvider({ children }: { children: ReactNode }) {
  const [portals, setPortal] = useReducer(setContent, {});
  return <PortalContext value={{ portals, setPortal }}>{children}</PortalContext>;
}

const setContent = (latest: Portals['portals'], { name, component }: Portal) => ({
  ...latest,
  [name]: component,
});

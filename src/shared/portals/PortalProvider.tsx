import { createContext, type ReactNode, useContext, useReducer } from 'react';

interface Portal {
  readonly name: string;
  readonly component: ReactNode;
}

interface Portals {
  /** What is drawn at each host, by the host's name. */
  readonly portals: Readonly<Record<string, ReactNode>>;
  setPortal: (portal: Portal) => void;
}

const PortalContext = createContext<Portals>({ portals: {}, setPortal: () => {} });

export const usePortalContext = () => useContext(PortalContext);

/** Lets a screen draw above the navigators: what stands in a `BlackPortal` comes out at the `WhitePortal` of its name. */
export function PortalProvider({ children }: { children: ReactNode }) {
  const [portals, setPortal] = useReducer(replace, {});
  return <PortalContext value={{ portals, setPortal }}>{children}</PortalContext>;
}

const replace = (latest: Portals['portals'], { name, component }: Portal) => ({
  ...latest,
  [name]: component,
});

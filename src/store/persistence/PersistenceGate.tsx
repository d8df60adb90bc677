import { type ReactNode, useSyncExternalStore } from 'react';
import type { Persistor } from './persistor';

interface Props {
  readonly persistor: Persistor;
  readonly children: ReactNode;
}

/** Draws nothing until the store holds again what it held when the application last ran. */
export function PersistenceGate({ persistor, children }: Props) {
  const isRestored = useSyncExternalStore(persistor.onRestored, persistor.isRestored);
  return isRestored ? children : null;
}

import { type ReactNode, useSyncExternalStore } from 'react';
import type { Persistor } from './persistor';

interface Props {
  readonly persistor: Persistor;
  readonly children: ReactNode;
}

/** Renders nothing until the persisted state is restored. */
export function PersistenceGate({ persistor, children }: Props) {
  const isRestored = useSyncExternalStore(persistor.onRestored, persistor.isRestored);
  return isRestored ? children : null;
}

import type { ReactNode } from 'react';

/** Tells every screen how many chat messages the rider has not read. */
export function UnreadMessagesCountProvider(_: { children: ReactNode }): ReactNode {
  throw new Error('UnreadMessagesCountProvider is still being built');
}

import type { ReactNode } from 'react';

/** Tells every screen how many notifications the rider has not read. */
export function UnreadNotificationsCountProvider(_: { children: ReactNode }): ReactNode {
  throw new Error('UnreadNotificationsCountProvider is still being built');
}

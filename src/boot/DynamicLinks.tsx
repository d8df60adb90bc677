import type { ReactNode } from 'react';

/** Opens the screen that an incoming link names: at once, or after sign-in. */
export function DynamicLinks(_: { children: ReactNode }): ReactNode {
  throw new Error('DynamicLinks is still being built');
}

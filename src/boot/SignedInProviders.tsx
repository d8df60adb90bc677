import type { ReactNode } from 'react';

/** What exists only while a rider is signed in. */
export function SignedInProviders(_: { children: ReactNode }): ReactNode {
  throw new Error('SignedInProviders is still being built');
}

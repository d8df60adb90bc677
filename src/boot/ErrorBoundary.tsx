import type { ReactNode } from 'react';

/** Apologises when a screen cannot be drawn. */
export function ErrorBoundary(_: { children: ReactNode }): ReactNode {
  throw new Error('ErrorBoundary is still being built');
}

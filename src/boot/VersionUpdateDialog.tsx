import type { ReactNode } from 'react';

/** Asks riders with an old version to update; below the minimum version it cannot be closed. */
export function VersionUpdateDialog(): ReactNode {
  throw new Error('VersionUpdateDialog is still being built');
}

import type { ReactNode } from 'react';

/** The settings menu. */
export function SettingsComponent(): ReactNode {
  throw new Error('SettingsComponent is still being built');
}

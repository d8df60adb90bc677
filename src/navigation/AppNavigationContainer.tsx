import type { ReactNode } from 'react';
import type { Themes } from '@/model/entities';

interface Props {
  themePreference?: Themes;
  /** The navigator that fits the session. */
  children: ReactNode;
}

export function AppNavigationContainer(_: Props): ReactNode {
  throw new Error('AppNavigationContainer is still being built');
}

import type { ReactNode } from 'react';
import { ThemeContext } from './ThemeProvider';
import { staticThemeConfigs } from './themeConfigs';

/** The colours of the signed-out screens, the wizard, and the events' and riding styles' own pages. */
export const premiumThemeConfigs = staticThemeConfigs;

/** Keeps its children dark, whatever the rider has set. */
export function DarkPremiumThemeProvider({ children }: { children: ReactNode }) {
  return <ThemeContext value={premiumThemeConfigs.dark}>{children}</ThemeContext>;
}

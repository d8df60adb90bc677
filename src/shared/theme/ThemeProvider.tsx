import { createContext, type ReactNode, useContext } from 'react';
import { Themes } from '@/model/entities';
import { useAppSelector } from '@/store/hooks';
import { staticThemeConfigs, type ThemeConfig } from './themeConfigs';

export const ThemeContext = createContext<ThemeConfig>(staticThemeConfigs.light);

/** The colours of the surrounding theme. */
export function useTheme(): ThemeConfig {
  return useContext(ThemeContext);
}

/** The rider's setting, even inside components that are always dark. For colours use `useTheme`. */
export function useIsDarkMode(): boolean {
  return useAppSelector((state) => state.settings.theme === Themes.dark);
}

/** Provides the theme that the rider has set. */
export function BrumoThemeProvider({ children }: { children: ReactNode }) {
  const theme = useIsDarkMode() ? staticThemeConfigs.dark : staticThemeConfigs.light;
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

import { createContext, type ReactNode, useContext } from 'react';
import { Themes } from '@/model/entities';
import { useAppSelector } from '@/store/hooks';
import { staticThemeConfigs, type ThemeConfig } from './themeConfigs';

export const ThemeContext = createContext<ThemeConfig>(staticThemeConfigs.light);

/** The colours for where the component stands. */
export function useTheme(): ThemeConfig {
  return useContext(ThemeContext);
}

/** The rider's setting, also inside a part that is always dark. For colours there is `useTheme`. */
export function useIsDarkMode(): boolean {
  return useAppSelector((state) => state.settings.theme === Themes.dark);
}

/** Colours what is below it as the rider has set. */
export function BrumoThemeProvider({ children }: { children: ReactNode }) {
  const theme = useIsDarkMode() ? staticThemeConfigs.dark : staticThemeConfigs.light;
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}

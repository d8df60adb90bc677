import { useTheme } from '@/shared/theme/ThemeProvider';
import type { ThemeConfig } from '@/shared/theme/themeConfigs';

/** An attachment contains the name of a theme colour, or a colour value. */
export function useColor(name: string): string {
  const theme = useTheme();
  return Object.hasOwn(theme, name) ? String(theme[name as keyof ThemeConfig]) : name;
}

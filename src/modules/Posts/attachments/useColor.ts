import { useTheme } from '@/shared/theme/ThemeProvider';
import type { ThemeConfig } from '@/shared/theme/themeConfigs';

/** An attachment names a colour of the theme, or gives one. */
export function useColor(name: string): string {
  const theme = useTheme();
  return Object.hasOwn(theme, name) ? String(theme[name as keyof ThemeConfig]) : name;
}

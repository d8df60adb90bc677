/*
 * Gives the shared theme provider a second name and picks the premium header styles.
 */
import { Themes } from '@/model/entities';
import { headerStyles } from '@/shared/theme/headerStyles';
import { premiumThemeConfigs } from '@/shared/theme/premiumTheme';
import { BrumoThemeProvider } from '@/shared/theme/ThemeProvider';

export const PremiumThemeProvider = BrumoThemeProvider;

/**
 * A missing theme gets the light styles, like any other than dark.
 */
export const premiumHeaderStyles = (theme?: Themes) =>
  headerStyles(theme === Themes.dark ? premiumThemeConfigs.dark : premiumThemeConfigs.light);

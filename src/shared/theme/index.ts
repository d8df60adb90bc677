export { type ColorName, colors } from './colors';
export { Fonts } from './fonts';
export { headerStyles, premiumHeaderStyles, premiumHeaderTitleStyle } from './headerStyles';
export { DarkPremiumThemeProvider, PremiumThemeProvider, premiumThemeConfigs } from './premiumTheme';
export { BAR_TEXT_LIMIT, LARGE_TEXT_LIMIT, spacing, TABBAR_HEIGHT } from './sizes';
export { styled } from './styled';
export { BrumoThemeProvider, useIsDarkMode, useTheme } from './ThemeProvider';
export { staticThemeConfigs, type ThemeConfig } from './themeConfigs';
export { withAlpha } from './withAlpha';

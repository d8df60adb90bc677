import { Fonts } from './fonts';
import type { ThemeConfig } from './themeConfigs';

/** The styles of a navigator's header: flat, in the colours of `theme`. */
export const headerStyles = (theme: ThemeConfig) => ({
  headerStyle: {
    backgroundColor: theme.background,
    borderBottomWidth: 0,
    elevation: 0,
    shadowColor: 'transparent',
  },
  headerTitleStyle: premiumHeaderTitleStyle(theme),
});

export const premiumHeaderTitleStyle = (theme: ThemeConfig) =>
  ({
    color: theme.headerText,
    fontFamily: Fonts.INTERSTATE_BLACK,
    fontSize: 24,
    textTransform: 'uppercase',
    letterSpacing: -0.25,
  }) as const;

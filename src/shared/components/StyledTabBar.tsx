import { type Route, TabBar, type TabBarProps } from 'react-native-tab-view';
import { colors } from '@/shared/theme/colors';
import { Fonts } from '@/shared/theme/fonts';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface StyledTabBarProps<Tab extends Route> extends TabBarProps<Tab> {
  /** Of each tab. Those that don't fit beside the others are scrolled to. */
  width?: number;
}

/** The tab bar of a `TabView`. */
export function StyledTabBar<Tab extends Route>({ width, options, ...bar }: StyledTabBarProps<Tab>) {
  const theme = useTheme();
  return (
    <TabBar
      scrollEnabled
      activeColor={theme.textButtonPrimary}
      inactiveColor={theme.textButtonSecondary}
      indicatorStyle={{ height: 6, backgroundColor: colors.blue2 }}
      tabStyle={{ width }}
      style={{
        backgroundColor: theme.deepBackground,
        elevation: 0,
        boxShadow: 'none',
        borderBottomWidth: 1,
        borderBottomColor: colors.blue2,
      }}
      options={Object.fromEntries(
        bar.navigationState.routes.map(({ key }) => [key, { labelStyle, ...options?.[key] }]),
      )}
      {...bar}
    />
  );
}

const labelStyle = {
  fontFamily: Fonts.INTERSTATE_CONDENSED_BOLD,
  fontWeight: 'normal',
  fontSize: 14,
} as const;

export { StyledTabBar as PremiumTabBar };

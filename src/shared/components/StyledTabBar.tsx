import { type Route, TabBar, type TabBarProps } from 'react-native-tab-view';
import { colors } from '@/shared/theme/colors';
import { Fonts } from '@/shared/theme/fonts';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface StyledTabBarProps<Tab extends Route> extends TabBarProps<Tab> {
  /** Of each tab. */
  width?: number;
}

/** The tab bar of a `TabView`. */
export function StyledTabBar<Tab extends Route>({ width, ...tabs }: StyledTabBarProps<Tab>) {
  const theme = useTheme();
  return (
    <TabBar
      scrollEnabled
      activeColor={colors.blue2}
      inactiveColor={colors.gray}
      indicatorStyle={{ height: 6, backgroundColor: colors.blue2 }}
      tabStyle={width ? { width } : undefined}
      style={{
        backgroundColor: theme.deepBackground,
        elevation: 0,
        borderBottomWidth: 1,
        borderBottomColor: colors.blue2,
      }}
      {...tabs}
      options={Object.fromEntries(
        Object.entries(tabs.options ?? {}).map(([key, option]) => [key, { labelStyle: label, ...option }]),
      )}
    />
  );
}

const label = { fontFamily: Fonts.INTERSTATE_CONDENSED_BOLD, fontSize: 14 };

export { StyledTabBar as PremiumTabBar };

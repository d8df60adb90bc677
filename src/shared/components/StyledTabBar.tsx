import { type Route, TabBar, type TabBarProps } from 'react-native-tab-view';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { InterstateBold } from '@/shared/typography';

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
        bar.navigationState.routes.map(({ key }) => [key, { label, ...options?.[key] }]),
      )}
      {...bar}
    />
  );
}

/** The package's own text takes no limit, and in a browser no other size than the one that is written down. */
const label: Label = ({ labelText, color }) => (
  <LabelText maxFontSizeMultiplier={BAR_TEXT_LIMIT} style={{ color }}>
    {labelText}
  </LabelText>
);
type Label = NonNullable<NonNullable<TabBarProps<Route>['options']>[string]['label']>;

const LabelText = styled(InterstateBold)({ margin: 4, fontSize: 14, textAlign: 'center' });

export { StyledTabBar as PremiumTabBar };

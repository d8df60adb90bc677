/*
 * Draws one pressable tab for each entry of `tabs`, with a drawing, a count and a title. The
 * parent owns the selection: a press only reports the tab's position through `onSelect`, and the
 * highlight moves once a new `index` comes in. A tab's `key` looks up both its drawing and its
 * count, so a key missing from either still gives a working tab, without a drawing or with a dash.
 */
import type { ReactNode } from 'react';
import { Pressable, View, type ViewStyle } from 'react-native';
import { IconNames } from '@/model/drawings';
import type { TabBarProps } from '@/shared/components/StyledTabBar';
import { Icon } from '@/shared/icons/Icon';
import { PathIcon } from '@/shared/icons/PathIcon';
import { StatValue } from '@/shared/profile/profileParts';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { TabTitle } from '@/shared/typography';

/** The drawing of each tab. */
const drawings: Readonly<Record<string, (color: string) => ReactNode>> = {
  // These are functions because the colour comes from the theme, which is known only while
  // rendering. It also delays the reading of `SIZE`, which is declared further down: an element
  // created here would read it too early and throw.
  photos: (color) => <Icon name={IconNames.Camera} size={SIZE} color={color} />,
  upgrades: (color) => <Icon name={IconNames.Wrench} size={SIZE} color={color} />,
  accessories: (color) => (
    <PathIcon
      path="M18 16H16V15H8V16H6V15H2V20H22V15H18V16M20 8H17V6C17 4.9 16.1 4 15 4H9C7.9 4 7 4.9 7 6V8H4C2.9 8 2 8.9 2 10V14H6V12H8V14H16V12H18V14H22V10C22 8.9 21.1 8 20 8M15 8H9V6H15V8Z"
      size={SIZE}
      margin={4}
      color={color}
    />
  ),
};
const SIZE = 72;

interface BikeTabBarProps extends TabBarProps {
  /** By tab: the number of its items. */
  counts: Readonly<Record<string, number | undefined>>;
}

/** A tab bar that shows the number of items in each tab. */
export function BikeTabBar({ tabs, index, onSelect, counts }: BikeTabBarProps) {
  const theme = useTheme();
  return (
    <Bar role="tablist">
      {tabs.map(({ key, title }, tabIndex) => {
        const isOpen = tabIndex === index;
        // Only an undefined count is left out of the label, so a tab "Photos" with 0 items is read
        // as "Photos, 0", and without a count as "Photos".
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isOpen}
            aria-label={[title, counts[key]].filter((part) => part !== undefined).join(', ')}
            onPress={() => onSelect(tabIndex)}
            style={({ pressed }) => [tab, isOpen && openTab, pressed && pressedTab]}
          >
            {drawings[key]?.(theme.textFaint)}
            <StatValue maxFontSizeMultiplier={BAR_TEXT_LIMIT}>{counts[key] ?? '–'}</StatValue>
            <TabTitle
              numberOfLines={1}
              align="center"
              textTransform="uppercase"
              maxFontSizeMultiplier={BAR_TEXT_LIMIT}
              style={{ color: isOpen ? theme.textButtonPrimary : theme.textLowContrast }}
            >
              {title}
            </TabTitle>
          </Pressable>
        );
      })}
    </Bar>
  );
}

const Bar = styled(View)((theme) => ({ flexDirection: 'row', backgroundColor: theme.deepBackground }));
/**
 * The transparent border reserves its 4 points in every tab, so that opening one changes a colour
 * and doesn't move the content.
 */
const tab: ViewStyle = {
  flex: 1,
  alignItems: 'center',
  paddingBottom: spacing(1),
  borderBottomWidth: 4,
  borderBottomColor: colors.transparent,
};
const openTab = { borderBottomColor: colors.blue2 };
const pressedTab = { opacity: 0.7 };

import { type ReactNode, useState } from 'react';
import { Pressable, View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { InterpolatedView } from '@/platform/InterpolatedView';
import type { TabBarProps } from '@/shared/components/StyledTabBar';
import { Icon } from '@/shared/icons/Icon';
import { PathIcon } from '@/shared/icons/PathIcon';
import { StatValue } from '@/shared/profile/profileParts';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { TabTitle } from '@/shared/typography';

/** The icon of each tab. */
const icons: Readonly<Record<string, (color: string) => ReactNode>> = {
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
const SIZE = 28;

interface BikeTabBarProps extends TabBarProps {
  /** By tab: the number of its items. */
  counts: Readonly<Record<string, number | undefined>>;
}

/** A tab bar that shows the number of items in each tab. */
export function BikeTabBar({ tabs, index, onSelect, position, counts }: BikeTabBarProps) {
  const theme = useTheme();
  const [width, setWidth] = useState(0);
  const tabWidth = width / tabs.length;
  return (
    <Bar role="tablist" onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {tabs.map(({ key, title }, tabIndex) => {
        const isOpen = tabIndex === index;
        const color = isOpen ? colors.blue2 : theme.textLowContrast;
        return (
          <Pressable
            key={key}
            role="tab"
            aria-selected={isOpen}
            aria-label={[title, counts[key]].filter((part) => part !== undefined).join(', ')}
            onPress={() => onSelect(tabIndex)}
            style={({ pressed }) => ({ flex: 1, opacity: pressed ? 0.7 : 1 })}
          >
            <Count>
              {icons[key]?.(color)}
              <StatValue maxFontSizeMultiplier={BAR_TEXT_LIMIT}>{counts[key] ?? '–'}</StatValue>
            </Count>
            <TabTitle
              numberOfLines={1}
              align="center"
              textTransform="uppercase"
              maxFontSizeMultiplier={BAR_TEXT_LIMIT}
              style={{ color }}
            >
              {title}
            </TabTitle>
          </Pressable>
        );
      })}
      <InterpolatedView
        value={position}
        limit={tabs.length - 1}
        x={tabWidth}
        style={[indicator, { width: tabWidth }]}
      />
    </Bar>
  );
}

const Bar = styled(View)((theme) => ({
  flexDirection: 'row',
  paddingTop: spacing(1),
  paddingBottom: spacing(1.5),
  backgroundColor: theme.deepBackground,
}));
const Count = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  gap: spacing(0.5),
});
const indicator = {
  position: 'absolute',
  left: 0,
  bottom: 0,
  height: 4,
  backgroundColor: colors.blue2,
  pointerEvents: 'none',
} as const;

import { useEffect, useRef, useState } from 'react';
import { type Animated, Pressable, ScrollView, StyleSheet } from 'react-native';
import { horizontalScroll } from '@/platform/horizontalScroll';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { isMotionReduced } from '@/platform/motion';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { InterstateBold } from '@/shared/typography';

export interface Tab<Key extends string = string> {
  readonly key: Key;
  readonly title: string;
}

/** The index of the tab with this key; 0 if there is none. */
export const indexOfTab = (tabs: readonly Tab[], key: string | undefined): number =>
  Math.max(
    0,
    tabs.findIndex((tab) => tab.key === key),
  );

export interface TabBarProps {
  tabs: readonly Tab[];
  /** The index of the open tab. */
  index: number;
  onSelect: (index: number) => void;
  /** The pager's position during a swipe: 1.5 is half-way between the second and the third page. */
  position: Animated.Value;
}

interface StyledTabBarProps extends TabBarProps {
  /** The width of each tab; the bar scrolls if they don't fit. By default the tabs share the bar's width. */
  width?: number;
}

/** The tab bar of `SwipingTabs`. */
export function StyledTabBar({ tabs, index, onSelect, position, width }: StyledTabBarProps) {
  const theme = useTheme();
  const scrollView = useRef<ScrollView>(null);
  const [barWidth, setBarWidth] = useState(0);
  const tabWidth = width ?? barWidth / tabs.length;

  useEffect(() => {
    // Centres the open tab, as far as the bar can scroll.
    const x = Math.max(0, (index + 0.5) * tabWidth - barWidth / 2);
    scrollView.current?.scrollTo({ x, animated: !isMotionReduced() });
  }, [index, tabWidth, barWidth]);

  return (
    <ScrollView
      ref={scrollView}
      role="tablist"
      {...horizontalScroll}
      // Without this, the first tap on a tab would only close the keyboard that a page's search has opened.
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
      style={[styles.bar, { backgroundColor: theme.deepBackground }]}
      contentContainerStyle={width === undefined && styles.fullWidth}
    >
      {tabs.map(({ key, title }, tabIndex) => (
        <Pressable
          key={key}
          role="tab"
          aria-selected={tabIndex === index}
          onPress={() => onSelect(tabIndex)}
          style={({ pressed }) => [
            styles.tab,
            width === undefined ? styles.equalWidth : { width },
            pressed && styles.pressed,
          ]}
        >
          <Label
            numberOfLines={1}
            maxFontSizeMultiplier={BAR_TEXT_LIMIT}
            style={{ color: tabIndex === index ? theme.textButtonPrimary : theme.textButtonSecondary }}
          >
            {title}
          </Label>
        </Pressable>
      ))}
      <InterpolatedView
        value={position}
        limit={tabs.length - 1}
        x={tabWidth}
        style={[styles.indicator, { width: tabWidth }]}
      />
    </ScrollView>
  );
}

const Label = styled(InterstateBold)({ fontSize: 14 });

const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1, borderBottomColor: colors.blue2 },
  fullWidth: { width: '100%' },
  equalWidth: { flex: 1 },
  tab: { minHeight: 48, alignItems: 'center', justifyContent: 'center', padding: 10 },
  pressed: { opacity: 0.7 },
  indicator: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    height: 6,
    backgroundColor: colors.blue2,
    pointerEvents: 'none',
  },
});

export { StyledTabBar as PremiumTabBar };

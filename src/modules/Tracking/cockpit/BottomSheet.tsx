import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { I18n } from '@/localization';
import { clamp } from '@/platform/clamp';
import { InterpolatedView } from '@/platform/InterpolatedView';
import { animate } from '@/platform/motion';
import { SheetDrag } from '@/platform/SheetDrag';
import { Touchable } from '@/shared/components/Touchable';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { MOVE_MS } from './useAnimatedValue';
import { type FooterLevel, useFooterSizing } from './useFooterSizing';

interface BottomSheetProps {
  level: FooterLevel;
  /** Called when the sheet starts to move to another height. */
  onMove: (level: FooterLevel) => void;
  /** Whether the content scrolls at the full height. */
  isScrollable: boolean;
  children: ReactNode;
}

/** A sheet over the map that the rider pulls to one of three heights. */
export function BottomSheet({ level, onMove, isScrollable, children }: BottomSheetProps) {
  const { heights, levels } = useFooterSizing();
  const full = heights[2];
  const travel = full - heights[0];
  /** How much of the sheet lies below the window. */
  const [hidden] = useState(() => new Animated.Value(full - heights[level]));

  const place = useEffectEvent(() => hidden.setValue(full - heights[level]));
  // A window that changes its size moves the sheet at once.
  useLayoutEffect(() => place(), [...heights]);

  function moveTo(next: FooterLevel): void {
    animate(hidden, full - heights[next], MOVE_MS);
    if (next !== level) onMove(next);
  }

  const drag = (distance: number) => hidden.setValue(clamp(full - heights[level] + distance, 0, travel));

  function release(distance: number, speed: number): void {
    const aim = heights[level] - distance - speed * MOMENTUM_S;
    const distanceTo = (candidate: FooterLevel) => Math.abs(heights[candidate] - aim);
    moveTo(levels.reduce((best, candidate) => (distanceTo(candidate) < distanceTo(best) ? candidate : best)));
  }

  return (
    <InterpolatedView
      value={hidden}
      limit={travel}
      y={1}
      style={[styles.sheet, { height: full + FADE_HEIGHT / 2 }]}
    >
      <FooterWrapper />
      <SheetDrag
        isScrollable={isScrollable && level === 2}
        onDrag={drag}
        onRelease={release}
        handle={
          <Handle
            accessibilityRole="button"
            accessibilityLabel={I18n.t('client.activities.activityDetailsTitle')}
            aria-expanded={level > 0}
            // Screen readers and keyboards can't drag.
            onPress={() => moveTo(levels[levels.indexOf(level) + 1] ?? 0)}
          >
            <Bar />
          </Handle>
        }
      >
        {children}
      </SheetDrag>
    </InterpolatedView>
  );
}

/** A released sheet settles as if it had continued at its speed for this time. */
const MOMENTUM_S = 0.15;
/** Half of it lies above the sheet's height. */
const FADE_HEIGHT = 50;
/** The distance between the sheet's upper edge and its content. */
const HANDLE_HEIGHT = spacing(3);

/** The sheet's background, which fades into the map. */
function FooterWrapper() {
  const { background } = useTheme();
  return (
    <View style={styles.background}>
      <LinearGradient colors={[withAlpha(background, 0), background]} style={{ height: FADE_HEIGHT }} />
      <View style={{ flex: 1, backgroundColor: background }} />
    </View>
  );
}

/** It also covers the fade above the bar, so that it is large enough to be hit. */
const Handle = styled(Touchable)({
  alignSelf: 'center',
  alignItems: 'center',
  justifyContent: 'flex-end',
  height: FADE_HEIGHT / 2 + HANDLE_HEIGHT,
  paddingHorizontal: spacing(2),
  paddingBottom: spacing(1),
});
const Bar = styled(View)({ width: 110, height: 4, borderRadius: 2, backgroundColor: colors.blue2 });
const styles = StyleSheet.create({
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  // Wider than the window: browsers blur the edges of what they move.
  background: { ...StyleSheet.absoluteFill, left: -1, right: -1, pointerEvents: 'none' },
});

import { type ReactNode, useContext } from 'react';
import { type DimensionValue, Pressable, View } from 'react-native';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { styled } from '@/shared/theme/styled';
import { CloseRowContext } from './SwipeRow';

/** The layer behind a swiped row, with the actions at its right end. */
export const UnderRow = styled(View)({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'flex-end',
});

interface OptionProps {
  /** What the action does, for screen readers. */
  label: string;
  /** The icon. */
  children: ReactNode;
  background: string;
  onPress: () => void;
  /** How long the row stays open after the press, in milliseconds. */
  closesAfter?: number;
  width?: number;
  height?: DimensionValue;
}

/** One action of a row. */
export function Option({
  label,
  children,
  background,
  onPress,
  closesAfter,
  width = 88,
  height = '100%',
}: OptionProps) {
  const closeRow = useContext(CloseRowContext);
  const press = () => {
    blockDoubleTap();
    closeRow(closesAfter);
    onPress();
  };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={press}
      // On iOS a screen reader's tap would hit the row that covers this. Touchables don't support it.
      onAccessibilityTap={press}
      style={({ pressed }) => ({
        width,
        height,
        backgroundColor: background,
        alignItems: 'center',
        justifyContent: 'center',
        opacity: pressed ? 0.7 : 1,
      })}
    >
      {children}
    </Pressable>
  );
}

import { type ReactNode, use } from 'react';
import { type DimensionValue, View } from 'react-native';
import { blockDoubleTap } from '@/platform/doubleTapGuard';
import { Touchable } from '@/shared/components/Touchable';
import { styled } from '@/shared/theme/styled';
import { CloseRowContext } from './SwipeRow';

/** Lies under a row that is swiped, with the options at its right end. */
export const UnderRow = styled(View)({
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'flex-end',
});

interface OptionProps {
  /** What it does, for who can't see the drawing. */
  label: string;
  /** The drawing. */
  children: ReactNode;
  background: string;
  onPress: () => void;
  width?: number;
  height?: DimensionValue;
}

/** One thing that can be done with a row. */
export function Option({ label, children, background, onPress, width = 88, height = '100%' }: OptionProps) {
  const closeRow = use(CloseRowContext);
  const press = () => {
    blockDoubleTap();
    closeRow();
    onPress();
  };
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={press}
      // On iOS a screen reader's tap would hit what lies on top: the row.
      onAccessibilityTap={press}
      style={{ width, height, backgroundColor: background, alignItems: 'center', justifyContent: 'center' }}
    >
      {children}
    </Touchable>
  );
}

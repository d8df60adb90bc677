import type { ReactNode } from 'react';
import { Touchable } from '@/shared/components/Touchable';
import { floatingShadow } from '@/shared/theme/shadows';
import { styled } from '@/shared/theme/styled';

export const CORNER_BUTTON_SIZE = 50;

interface CornerButtonProps {
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** A floating button in a corner of a map. Its ground keeps the icon visible on every colour of the map. */
export const CornerButton = ({ label, onPress, children }: CornerButtonProps) => (
  <Disc accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
    {children}
  </Disc>
);

const Disc = styled(Touchable)((theme) => ({
  alignItems: 'center',
  justifyContent: 'center',
  width: CORNER_BUTTON_SIZE,
  height: CORNER_BUTTON_SIZE,
  borderRadius: CORNER_BUTTON_SIZE / 2,
  backgroundColor: theme.deepBackground,
  ...floatingShadow,
}));

import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import { floatingShadow } from '@/shared/theme/shadows';
import { styled } from '@/shared/theme/styled';

/** The size of a touch target for gloves. */
export const GLOVE_TARGET = 72;

interface CornerButtonProps {
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** A floating button in a corner of a map. */
export const CornerButton = ({ label, onPress, children }: CornerButtonProps) => (
  <Area accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
    <Disc>{children}</Disc>
  </Area>
);

const Area = styled(Touchable)({
  width: GLOVE_TARGET,
  height: GLOVE_TARGET,
  alignItems: 'center',
  justifyContent: 'center',
});
const Disc = styled(View)((theme) => ({
  alignItems: 'center',
  justifyContent: 'center',
  width: 56,
  height: 56,
  borderRadius: 28,
  backgroundColor: theme.deepBackground,
  ...floatingShadow,
}));

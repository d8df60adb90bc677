import type { ComponentType } from 'react';
import { View } from 'react-native';
import { Touchable } from '@/shared/components/Touchable';
import type { DrawingProps } from '@/shared/icons/drawnIcons';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';

interface RoundButtonProps {
  /** Usually from `iconFactory`. */
  Icon?: ComponentType<DrawingProps>;
  /** Stands below the button. */
  label: string;
  onPress: () => void;
  color?: string;
  size?: keyof typeof sizes;
}

const sizes = {
  lg: { ring: 90, disc: 80, drawing: 60 },
  md: { ring: 70, disc: 60, drawing: 50 },
  sm: { ring: 50, disc: 40, drawing: 40 },
};

/** For what a rider does with gloves on: start, resume and finish a ride. */
export function RoundButton({ Icon, label, onPress, color, size = 'lg' }: RoundButtonProps) {
  const { buttonPrimary } = useTheme();
  const { ring, disc, drawing } = sizes[size];
  const shade = color ?? buttonPrimary;
  return (
    <TouchArea accessibilityRole="button" onPress={onPress}>
      <Circle style={{ width: ring, height: ring, borderWidth: 2, borderColor: shade }}>
        <Circle style={{ width: disc, height: disc, backgroundColor: shade }}>
          {Icon && <Icon width={drawing} height={drawing} style={{ fill: colors.black }} />}
        </Circle>
      </Circle>
      <Label>{label}</Label>
    </TouchArea>
  );
}

const TouchArea = styled(Touchable)({ alignItems: 'center', marginHorizontal: 5 });
const Circle = styled(View)({ alignItems: 'center', justifyContent: 'center', borderRadius: 45 });
const Label = styled(Body)({ marginTop: spacing(1), marginBottom: 0, textTransform: 'uppercase' });

import type { ComponentType } from 'react';
import { View } from 'react-native';
import { fitText } from '@/platform/fitText';
import { Touchable } from '@/shared/components/Touchable';
import type { DrawingProps } from '@/shared/icons/drawnIcons';
import { colors } from '@/shared/theme/colors';
import { BAR_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';

interface RoundButtonProps {
  /** Usually from `iconFactory`. */
  Icon?: ComponentType<DrawingProps>;
  /** Shown below the button. */
  label: string;
  onPress: () => void;
  color?: string;
  size?: keyof typeof sizes;
}

const sizes = {
  lg: { ring: 90, disc: 80, icon: 60 },
  md: { ring: 70, disc: 60, icon: 50 },
  sm: { ring: 50, disc: 40, icon: 40 },
};

/** A large button with its label below: starts, pauses, resumes and finishes a ride. */
export function RoundButton({ Icon, label, onPress, color, size = 'lg' }: RoundButtonProps) {
  const { buttonPrimary } = useTheme();
  const { ring, disc, icon } = sizes[size];
  const shade = color ?? buttonPrimary;
  return (
    <TouchArea accessibilityRole="button" onPress={onPress}>
      <Circle style={{ width: ring, height: ring, borderWidth: 2, borderColor: shade }}>
        <Circle style={{ width: disc, height: disc, backgroundColor: shade }}>
          {Icon && <Icon width={icon} height={icon} style={{ fill: colors.black }} />}
        </Circle>
      </Circle>
      <Label {...fitText} maxFontSizeMultiplier={BAR_TEXT_LIMIT}>
        {label}
      </Label>
    </TouchArea>
  );
}

const TouchArea = styled(Touchable)({ alignItems: 'center', marginHorizontal: 5 });
const Circle = styled(View)({ alignItems: 'center', justifyContent: 'center', borderRadius: 50 });
const Label = styled(Body)({
  marginTop: spacing(1),
  marginBottom: 0,
  textAlign: 'center',
  textTransform: 'uppercase',
});

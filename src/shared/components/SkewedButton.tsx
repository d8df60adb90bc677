import { type DimensionValue, type StyleProp, type TextStyle, TouchableOpacity, View } from 'react-native';
import { SlantedGround } from '@/platform/SlantedGround';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Title4 } from '@/shared/typography';
import { type ButtonSize, useButtonConstraints } from './useButtonConstraints';

export interface SkewedButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** "md" without one. */
  size?: ButtonSize;
  bgColor?: string;
  color?: string;
  /** From the foot's left corner to the top's right one; as wide as the title needs without one. */
  width?: DimensionValue;
  textStyles?: StyleProp<TextStyle>;
}

/** Brumo's own button: it leans into the bend. */
export function SkewedButton({ title, onPress, disabled, size = 'md', ...look }: SkewedButtonProps) {
  const { fontSize, height, slant } = useButtonConstraints(size);
  const { bgColor = colors.gold, color = disabled ? withAlpha(colors.black, '70') : colors.black } = look;
  return (
    <TouchArea
      accessibilityRole="button"
      activeOpacity={0.8}
      disabled={disabled}
      onPress={onPress}
      style={{ width: look.width }}
    >
      <Face style={{ height, paddingHorizontal: slant + spacing(3) }}>
        <SlantedGround color={bgColor} height={height} slant={slant} />
        <Title numberOfLines={1} style={[{ fontSize, color }, look.textStyles]}>
          {title}
        </Title>
      </Face>
    </TouchArea>
  );
}

const TouchArea = styled(TouchableOpacity)({ minHeight: 44, justifyContent: 'center' });
const Face = styled(View)({ alignItems: 'center', justifyContent: 'center' });
const Title = styled(Title4)({ textTransform: 'uppercase', textAlign: 'center' });

export function PrimarySkewedButton(props: SkewedButtonProps) {
  const { buttonPrimary } = useTheme();
  const look = props.disabled
    ? { bgColor: colors.gray5, color: colors.black }
    : { bgColor: buttonPrimary, color: colors.white };
  return <SkewedButton {...look} {...props} />;
}

export function DarkSkewedButton(props: SkewedButtonProps) {
  const bgColor = props.disabled ? colors.gray5 : colors.gray9;
  return <SkewedButton bgColor={bgColor} color={colors.gray1} {...props} />;
}

export function FBSkewedButton(props: SkewedButtonProps) {
  return <SkewedButton bgColor={colors.facebookBlue} color={colors.nearWhite} {...props} />;
}

import { type DimensionValue, type StyleProp, type TextStyle, View } from 'react-native';
import { fitText } from '@/platform/fitText';
import { SlantedBackground } from '@/platform/SlantedBackground';
import { colors } from '@/shared/theme/colors';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { Title4 } from '@/shared/typography';
import { TouchArea } from './touchAreas';
import { type ButtonSize, useButtonConstraints } from './useButtonConstraints';

export interface SkewedButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** "md" by default. */
  size?: ButtonSize;
  bgColor?: string;
  color?: string;
  /** From the lower left corner to the upper right one. By default as wide as the title needs. */
  width?: DimensionValue;
  textStyles?: StyleProp<TextStyle>;
}

/** Brumo's slanted button. */
export function SkewedButton({ title, onPress, disabled, size = 'md', ...styles }: SkewedButtonProps) {
  const { fontSize, height, slant } = useButtonConstraints(size);
  const { bgColor = colors.gold, color = disabled ? withAlpha(colors.black, '70') : colors.black } = styles;
  return (
    <TouchArea
      accessibilityRole="button"
      activeOpacity={0.95}
      disabled={disabled}
      onPress={onPress}
      style={{ width: styles.width }}
    >
      <Surface style={{ height, paddingHorizontal: slant }}>
        <SlantedBackground color={bgColor} height={height} slant={slant} />
        <Spacer />
        <Title
          key={title}
          {...fitText}
          maxFontSizeMultiplier={LARGE_TEXT_LIMIT}
          style={[{ fontSize, color }, styles.textStyles]}
        >
          {title}
        </Title>
        <Spacer />
      </Surface>
    </TouchArea>
  );
}

const Surface = styled(View)({ flexDirection: 'row', alignItems: 'center', justifyContent: 'center' });
/** The space beside the title. It shrinks before the title does. */
const Spacer = styled(View)({ width: spacing(3), minWidth: spacing(0.5), flexShrink: 1e6 });
const Title = styled(Title4)({ flexShrink: 1, textTransform: 'uppercase', textAlign: 'center' });

export function PrimarySkewedButton(props: SkewedButtonProps) {
  const { buttonPrimary } = useTheme();
  const buttonColors = props.disabled
    ? { bgColor: colors.gray5, color: colors.black }
    : { bgColor: buttonPrimary, color: colors.white };
  return <SkewedButton {...buttonColors} {...props} />;
}

export function DarkSkewedButton(props: SkewedButtonProps) {
  const bgColor = props.disabled ? colors.gray5 : colors.gray9;
  return <SkewedButton bgColor={bgColor} color={colors.gray1} {...props} />;
}

export function FBSkewedButton(props: SkewedButtonProps) {
  const buttonColors = props.disabled
    ? { bgColor: withAlpha(colors.facebookBlue, '60'), color: withAlpha(colors.nearWhite, 70) }
    : { bgColor: colors.facebookBlue, color: colors.nearWhite };
  return <SkewedButton {...buttonColors} {...props} />;
}

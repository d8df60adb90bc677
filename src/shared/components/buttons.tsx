import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { pressedBySpace } from '@/platform/spaceKey';
import { colors } from '@/shared/theme/colors';
import { LARGE_TEXT_LIMIT, spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import type { ThemeConfig } from '@/shared/theme/themeConfigs';
import { withAlpha } from '@/shared/theme/withAlpha';
import { InterstateBold } from '@/shared/typography';
import { TouchArea } from './touchAreas';
import { type ButtonSize, useButtonConstraints } from './useButtonConstraints';

export interface ButtonProps {
  title: string;
  /** For who can't see what the button stands beside. It begins with the title. */
  accessibilityLabel?: string;
  onPress: () => void;
  disabled?: boolean;
  /** Of a button that makes a choice or takes it back: whether it is made. */
  checked?: boolean;
  /** "lg" without one. */
  size?: ButtonSize;
  color?: string;
  bgColor?: string;
  opacity?: number;
  /** At least this wide. */
  width?: number;
  /** Only a text: no shadow. */
  textBtn?: boolean;
  viewStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

export function Button({
  title,
  accessibilityLabel,
  onPress,
  disabled,
  checked,
  textBtn,
  viewStyles,
  textStyles,
  ...look
}: ButtonProps) {
  const isChoice = checked !== undefined;
  const { fontSize, letterSpacing, roominess } = useButtonConstraints(look.size);
  const space = {
    paddingVertical: spacing(1.25 * roominess),
    paddingHorizontal: spacing(4 * roominess),
    minWidth: look.width,
  };
  return (
    <TouchArea
      accessibilityRole={isChoice ? 'checkbox' : 'button'}
      accessibilityLabel={accessibilityLabel}
      aria-checked={checked}
      disabled={disabled}
      onPress={onPress}
      {...(isChoice && pressedBySpace(onPress))}
    >
      <Face
        style={[
          space,
          { backgroundColor: look.bgColor, opacity: look.opacity },
          !textBtn && !disabled && shadow,
          viewStyles,
        ]}
      >
        <Title
          maxFontSizeMultiplier={LARGE_TEXT_LIMIT}
          style={[{ fontSize, letterSpacing, color: look.color }, textStyles]}
        >
          {title}
        </Title>
      </Face>
    </TouchArea>
  );
}

const Face = styled(View)({ alignItems: 'center', justifyContent: 'center', flexGrow: 0 });
const Title = styled(InterstateBold)({ textTransform: 'uppercase', textAlign: 'center' });
const shadow: ViewStyle = {
  boxShadow: [{ offsetX: 2, offsetY: 2, blurRadius: 2, color: withAlpha(colors.black, 33) }],
};

interface Look {
  /** Of the text. */
  readonly color: string;
  /** Of the button's face; without one there is only the text. */
  readonly bgColor?: string;
}

/** The button in the colours that `look` gives for the theme. `color` is what the place of use asks for. */
const variant =
  (look: (theme: ThemeConfig, color?: string) => { enabled: Look; disabled: Look }) =>
  (props: ButtonProps) => {
    const { enabled, disabled } = look(useTheme(), props.color);
    const { color, bgColor } = props.disabled ? disabled : enabled;
    return <Button {...props} color={color} bgColor={bgColor ?? colors.transparent} textBtn={!bgColor} />;
  };

/** Lets the page shine through while it is disabled. */
const fading = (color: string, bgColor: string) => ({
  enabled: { color, bgColor },
  disabled: { color: withAlpha(color, 70), bgColor: withAlpha(bgColor, '60') },
});

export const PrimaryButton = variant((theme) => ({
  enabled: { color: colors.white, bgColor: theme.buttonPrimary },
  disabled: { color: colors.black, bgColor: colors.gray5 },
}));

export const SecondaryButton = variant(() => fading(colors.white, colors.blue3));

export const LightButton = variant(() => ({
  enabled: { color: colors.black, bgColor: colors.nearWhite },
  disabled: { color: withAlpha(colors.black, '40'), bgColor: colors.nearWhite },
}));

/** As dark as it can be without getting lost on a dark page. */
export const DarkButton = variant(() => fading(colors.offWhite, colors.gray8));

export const FBButton = variant(() => fading(colors.white, colors.facebookBlue));

export const DestructiveButton = variant((theme) => ({
  enabled: { color: colors.white, bgColor: theme.error },
  disabled: { color: withAlpha(colors.white, '40'), bgColor: withAlpha(theme.error, '90') },
}));

export const TextButton = variant((theme, color) => ({
  enabled: { color: color ?? theme.textButtonPrimary },
  disabled: { color: theme.textButtonDisabled },
}));

export const TextButtonSecondary = variant((theme, color) => ({
  enabled: { color: color ?? theme.textButtonSecondary },
  disabled: { color: theme.textButtonDisabled },
}));

const InlineButton = variant((theme) => ({
  enabled: { color: theme.textButtonInline },
  disabled: { color: theme.textButtonDisabled },
}));

/** Stands within a form or a row: always small. */
export const InlineActionButton = (props: ButtonProps) => <InlineButton {...props} size="sm" />;

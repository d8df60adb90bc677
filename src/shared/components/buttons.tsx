import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { fitText } from '@/platform/fitText';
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
  /** A longer label for screen readers. It has to begin with the title. */
  accessibilityLabel?: string;
  onPress: () => void;
  disabled?: boolean;
  /** For a button that toggles a choice: whether it is made. */
  checked?: boolean;
  /** "lg" by default. */
  size?: ButtonSize;
  color?: string;
  bgColor?: string;
  opacity?: number;
  /** The minimum width. */
  width?: number;
  /** Renders only the text, without a shadow. */
  textBtn?: boolean;
  /** For a narrow place: first the space beside the title shrinks, then the title. */
  isShrinking?: boolean;
  viewStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
  /** Drawn over the body, besides the title. */
  children?: ReactNode;
}

export function Button({
  title,
  accessibilityLabel,
  onPress,
  disabled,
  checked,
  textBtn,
  isShrinking,
  viewStyles,
  textStyles,
  children,
  ...appearance
}: ButtonProps) {
  const isChoice = checked !== undefined;
  const { fontSize, letterSpacing, paddingScale } = useButtonConstraints(appearance.size);
  const paddingHorizontal = spacing(4 * paddingScale);
  const spacer = isShrinking && <Spacer style={{ width: paddingHorizontal }} />;
  const sizeStyle = {
    paddingVertical: spacing(1.25 * paddingScale),
    ...(isShrinking ? { flexDirection: 'row' as const } : { paddingHorizontal }),
    minWidth: appearance.width,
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
      <Surface
        style={[
          sizeStyle,
          { backgroundColor: appearance.bgColor, opacity: appearance.opacity },
          !textBtn && shadow,
          viewStyles,
        ]}
      >
        {spacer}
        <Title
          {...(isShrinking && fitText)}
          maxFontSizeMultiplier={LARGE_TEXT_LIMIT}
          style={[
            { fontSize, letterSpacing, color: appearance.color },
            isShrinking && { flexShrink: 1 },
            textStyles,
          ]}
        >
          {title}
        </Title>
        {spacer}
        {children}
      </Surface>
    </TouchArea>
  );
}

const Surface = styled(View)({ alignItems: 'center', justifyContent: 'center', flexGrow: 0 });
const Title = styled(InterstateBold)({ textTransform: 'uppercase', textAlign: 'center' });
const Spacer = styled(View)({ flexShrink: 1e6 });
const shadow: ViewStyle = {
  boxShadow: [{ offsetX: 2, offsetY: 2, blurRadius: 2, color: withAlpha(colors.black, 33) }],
};

interface ButtonColors {
  /** The text's colour. */
  readonly color: string;
  /** The background colour; without one there is only the text. */
  readonly bgColor?: string;
}

/** Creates a button with the colours that `getColors` returns for the theme and the button's props. */
const variant =
  (
    getColors: (theme: ThemeConfig, props: ButtonProps) => { enabled: ButtonColors; disabled: ButtonColors },
  ) =>
  (props: ButtonProps) => {
    const { enabled, disabled } = getColors(useTheme(), props);
    const { color, bgColor } = props.disabled ? disabled : enabled;
    return <Button {...props} color={color} bgColor={bgColor ?? colors.transparent} textBtn={!bgColor} />;
  };

/** Transparent while it is disabled. */
const fadedWhenDisabled = (color: string, bgColor: string) => ({
  enabled: { color, bgColor },
  disabled: { color: withAlpha(color, 70), bgColor: withAlpha(bgColor, '60') },
});

export const PrimaryButton = variant((theme) => ({
  enabled: { color: colors.white, bgColor: theme.buttonPrimary },
  disabled: { color: colors.black, bgColor: colors.gray5 },
}));

/** Darker at size "sm": white text that small can't be read on the usual colour. */
export const SecondaryButton = variant(({ buttonSecondary }, { size }) =>
  fadedWhenDisabled(colors.white, size === 'sm' ? colors.blue3 : buttonSecondary),
);

export const LightButton = variant(() => ({
  enabled: { color: colors.black, bgColor: colors.nearWhite },
  disabled: { color: withAlpha(colors.black, '40'), bgColor: colors.nearWhite },
}));

export const DarkButton = variant(() => ({
  enabled: { color: colors.offWhite, bgColor: colors.darkerGray },
  disabled: { color: colors.offWhite, bgColor: withAlpha(colors.black, '40') },
}));

export const FBButton = variant(() => fadedWhenDisabled(colors.white, colors.facebookBlue));

export const DestructiveButton = variant((theme) => ({
  enabled: { color: colors.white, bgColor: theme.error },
  disabled: { color: withAlpha(colors.white, '40'), bgColor: withAlpha(theme.error, '90') },
}));

export const TextButton = variant((theme, { color }) => ({
  enabled: { color: color ?? theme.textButtonPrimary },
  disabled: { color: theme.textButtonDisabled },
}));

export const TextButtonSecondary = variant((theme, { color }) => ({
  enabled: { color: color ?? theme.textButtonSecondary },
  disabled: { color: theme.textButtonDisabled },
}));

const InlineButton = variant((theme) => ({
  enabled: { color: theme.textButtonInline },
  disabled: { color: theme.textButtonDisabled },
}));

/** A small button for forms and rows. */
export const InlineActionButton = (props: ButtonProps) => <InlineButton {...props} size="sm" />;

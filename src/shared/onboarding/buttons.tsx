/*
 * Holds the buttons of the sign-in and onboarding screens. `Button` and `SquareButton` differ in
 * their frame but share `ButtonContent` for what is inside. The other three wrap existing buttons
 * and give them a default title, which the caller's props can replace.
 */
import type { ReactNode } from 'react';
import { type DimensionValue, type TextStyle, View } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { AppleSignInButton, type AppleSignInButtonProps } from '@/platform/AppleSignInButton';
import { type ButtonProps as KitButtonProps, TextButtonSecondary } from '@/shared/components/buttons';
import { PrimarySkewedButton, type SkewedButtonProps } from '@/shared/components/SkewedButton';
import { Touchable } from '@/shared/components/Touchable';
import { TouchArea } from '@/shared/components/touchAreas';
import { type ButtonSize, useButtonConstraints } from '@/shared/components/useButtonConstraints';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { LARGE_TEXT_LIMIT } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { InterstateBold } from '@/shared/typography';

interface ButtonProps {
  onPress: () => void;
  disabled?: boolean;
  title?: string;
  /** The label for screen readers, if there is no title. */
  accessibilityLabel?: string;
  /** The size of the title, "lg" by default. */
  size?: ButtonSize;
  color?: string;
  bgColor?: string;
  /**
   * Replaces the value that `Button` derives from `disabled`, so a disabled button with an opacity
   * of 1 isn't dimmed.
   */
  opacity?: number;
  /** The minimum width. A square button is as high as it is wide. */
  width?: DimensionValue;
  /** Shown before the title. */
  renderContent?: () => ReactNode;
  /** Upper case by default. */
  textTransform?: TextStyle['textTransform'];
}

/**
 * The touch area surrounds the visible surface and handles the press, while the colour, opacity
 * and minimum width go to the surface. The rest of the props reach `ButtonContent` through
 * `button`.
 */
export function Button({ width, bgColor, opacity, ...button }: ButtonProps) {
  return (
    <TouchArea
      accessibilityRole="button"
      accessibilityLabel={button.accessibilityLabel}
      disabled={button.disabled}
      onPress={button.onPress}
    >
      <Surface
        style={{ backgroundColor: bgColor, opacity: opacity ?? (button.disabled ? 0.5 : 1), minWidth: width }}
      >
        <ButtonContent {...button} />
      </Surface>
    </TouchArea>
  );
}

/**
 * Here the touchable itself carries the style. `width` sets both sides, so it is a fixed size and
 * not a minimum. Pass a number: a percentage would count from the parent's width for one side and
 * from its height for the other. Unlike `Button`, this sets no opacity of its own when disabled.
 */
export function SquareButton({ width, bgColor, opacity, ...button }: ButtonProps) {
  return (
    <Square
      accessibilityRole="button"
      accessibilityLabel={button.accessibilityLabel}
      disabled={button.disabled}
      onPress={button.onPress}
      style={{ width, height: width, backgroundColor: bgColor, opacity }}
    >
      <ButtonContent {...button} />
    </Square>
  );
}

type ButtonContentProps = Pick<ButtonProps, 'title' | 'size' | 'color' | 'renderContent' | 'textTransform'>;

/**
 * Renders a fragment, so the frame around it lays out the content and the title directly. The
 * title is chosen with a ternary because `title && ...` would leave an empty string outside a text
 * component, which React Native rejects.
 */
function ButtonContent({
  title,
  size,
  color,
  renderContent,
  textTransform = 'uppercase',
}: ButtonContentProps) {
  const { fontSize, letterSpacing } = useButtonConstraints(size);
  return (
    <>
      {renderContent?.()}
      {title ? (
        <Title
          maxFontSizeMultiplier={LARGE_TEXT_LIMIT}
          style={{ fontSize, letterSpacing, color, textTransform }}
        >
          {title}
        </Title>
      ) : null}
    </>
  );
}

const Surface = styled(View)({
  alignItems: 'center',
  justifyContent: 'center',
  paddingVertical: 10,
  paddingHorizontal: 32,
});
const Square = styled(Touchable)({ alignItems: 'center', justifyContent: 'center' });
const Title = styled(InterstateBold)({ textAlign: 'center' });

/**
 * Makes only `title` optional and keeps the other props as they are, for wrappers that supply a
 * title.
 */
type OptionalTitle<Props extends { title: string }> = Omit<Props, 'title'> & Partial<Pick<Props, 'title'>>;

/**
 * The props are spread after the default, so a title from the caller wins. That includes an
 * explicit `title={undefined}`, so leave the prop out to get the default.
 */
export function NextButton(props: OptionalTitle<SkewedButtonProps>) {
  return <PrimarySkewedButton title={I18n.t('client.onboarding.nextButton')} {...props} />;
}

export function SkipButton(props: OptionalTitle<KitButtonProps>) {
  const title = I18n.t('client.onboarding.skipButton');
  return <TextButtonSecondary title={title} isShrinking {...props} />;
}

/**
 * The icon comes before the spread as well, so a caller can replace it like the title.
 */
export function SystemAppleButton(props: OptionalTitle<AppleSignInButtonProps>) {
  return (
    <AppleSignInButton
      title={I18n.t('client.auth.appleLoginBtn')}
      icon={<Icon name={IconNames.Apple} size={20} color={colors.black} />}
      {...props}
    />
  );
}

import { createElement } from 'react';
import { View, type ViewStyle } from 'react-native';
import { iconFactory } from '@/shared/icons/iconFactory';
import { colors } from '@/shared/theme/colors';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import type { ThemeConfig } from '@/shared/theme/themeConfigs';
import { TouchArea } from './touchAreas';

interface IconButtonProps {
  /** One of `IconNames`. Without one nothing is rendered. */
  icon?: string;
  /** The meaning of the icon, for screen readers. */
  accessibilityLabel: string;
  onPress: () => void;
  disabled?: boolean;
  /** Shows that the button's action has been carried out, even if the button is disabled afterwards. */
  active?: boolean;
  variant?: keyof typeof variants;
}

export function IconButton({ icon, variant = 'primary', active, disabled, ...button }: IconButtonProps) {
  const theme = useTheme();
  const drawing = icon && iconFactory(icon);
  if (!drawing) return null;
  const styles = variants[variant](theme);
  const { fill, ...surface } = (active && styles.active) || (disabled && styles.disabled) || styles.enabled;
  return (
    <TouchTarget
      accessibilityRole="button"
      aria-selected={active}
      aria-pressed={active}
      disabled={disabled}
      {...button}
    >
      <Surface style={surface}>{createElement(drawing, { width: 36, height: 36, style: { fill } })}</Surface>
    </TouchTarget>
  );
}

interface StateStyle extends Pick<ViewStyle, 'backgroundColor' | 'borderWidth' | 'borderColor'> {
  /** The icon's colour. */
  fill: string;
}

interface StateStyles {
  enabled: StateStyle;
  disabled: StateStyle;
  /** Without it, active buttons look like the others. */
  active?: StateStyle;
}

const variants = {
  primary: ({ buttonSecondary, textButtonDisabled }: ThemeConfig): StateStyles => ({
    enabled: { backgroundColor: buttonSecondary, fill: colors.white },
    disabled: { fill: textButtonDisabled },
  }),
  outlined: ({ buttonSecondary, textButtonPrimary, textButtonDisabled }: ThemeConfig): StateStyles => ({
    // Stands out on the bands between posts too, unlike `buttonSecondary`.
    enabled: { borderWidth: 1, borderColor: textButtonPrimary, fill: textButtonPrimary },
    disabled: { borderWidth: 1, borderColor: textButtonDisabled, fill: textButtonDisabled },
    active: { backgroundColor: buttonSecondary, fill: colors.white },
  }),
  naked: ({ buttonSecondary, textButtonDisabled }: ThemeConfig): StateStyles => ({
    enabled: { fill: buttonSecondary },
    disabled: { fill: textButtonDisabled },
  }),
  nakedSubtle: ({ textLowContrast, textButtonDisabled }: ThemeConfig): StateStyles => ({
    enabled: { fill: textLowContrast },
    disabled: { fill: textButtonDisabled },
  }),
};

const TouchTarget = styled(TouchArea)({ width: 50 });
const Surface = styled(View)({ height: 30, alignItems: 'center', justifyContent: 'center' });

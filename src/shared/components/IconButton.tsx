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
  /** Shows that the button's action has been done, even when the button is disabled from then on. */
  active?: boolean;
  variant?: keyof typeof variants;
}

export function IconButton({ icon, variant = 'primary', active, disabled, ...button }: IconButtonProps) {
  const theme = useTheme();
  const drawing = icon && iconFactory(icon);
  if (!drawing) return null;
  const looks = variants[variant](theme);
  const { fill, ...face } = (active && looks.active) || (disabled && looks.disabled) || looks.enabled;
  return (
    <Place accessibilityRole="button" aria-selected={active} disabled={disabled} {...button}>
      <Face style={face}>{createElement(drawing, { width: 36, height: 36, style: { fill } })}</Face>
    </Place>
  );
}

interface Look extends Pick<ViewStyle, 'backgroundColor' | 'borderWidth' | 'borderColor'> {
  /** The icon's colour. */
  fill: string;
}

interface Looks {
  enabled: Look;
  disabled: Look;
  /** Without it, active buttons look like the others. */
  active?: Look;
}

const variants = {
  primary: ({ buttonSecondary, textButtonDisabled }: ThemeConfig): Looks => ({
    enabled: { backgroundColor: buttonSecondary, fill: colors.white },
    disabled: { fill: textButtonDisabled },
  }),
  outlined: ({ buttonSecondary, textButtonDisabled }: ThemeConfig): Looks => ({
    enabled: { borderWidth: 1, borderColor: buttonSecondary, fill: buttonSecondary },
    disabled: { borderWidth: 1, borderColor: textButtonDisabled, fill: textButtonDisabled },
    active: { backgroundColor: buttonSecondary, fill: colors.white },
  }),
  naked: ({ buttonSecondary, textButtonDisabled }: ThemeConfig): Looks => ({
    enabled: { fill: buttonSecondary },
    disabled: { fill: textButtonDisabled },
  }),
  nakedSubtle: ({ textLowContrast, textButtonDisabled }: ThemeConfig): Looks => ({
    enabled: { fill: textLowContrast },
    disabled: { fill: textButtonDisabled },
  }),
};

const Place = styled(TouchArea)({ width: 50 });
const Face = styled(View)({ height: 30, alignItems: 'center', justifyContent: 'center' });

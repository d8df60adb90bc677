import type { ReactNode } from 'react';
import { View } from 'react-native';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { ThemeContext } from '@/shared/theme/ThemeProvider';
import { staticThemeConfigs } from '@/shared/theme/themeConfigs';

interface InlineAlertProps {
  type: keyof typeof backgroundColors;
  children: ReactNode;
}

const backgroundColors = { default: colors.white, warning: colors.yellow1 };

/** A box that stands out from its page. It has a light background in both themes, and its content the light theme. */
export function InlineAlert({ type, children }: InlineAlertProps) {
  return (
    <ThemeContext value={staticThemeConfigs.light}>
      <Box style={{ backgroundColor: backgroundColors[type] }}>{children}</Box>
    </ThemeContext>
  );
}

const Box = styled(View)({
  alignItems: 'center',
  gap: spacing(1),
  padding: spacing(2),
  borderRadius: spacing(1),
});

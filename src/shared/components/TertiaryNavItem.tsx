import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { innerFocusRing } from '@/platform/innerFocusRing';
import { ChevronRightIcon } from '@/shared/icons/fixedIcons';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { StyledRow } from './layout';

interface TertiaryNavItemProps {
  children: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  /** Replaces the chevron. */
  icon?: ReactNode;
  testID?: string;
}

/** A row of a menu. */
export function TertiaryNavItem({ children, icon, ...row }: TertiaryNavItemProps) {
  const { textLowContrast } = useTheme();
  return (
    <Pressable accessibilityRole="button" style={innerFocusRing.button} {...row}>
      <StyledRow alignItems="center" justifyContent="space-between" style={innerFocusRing.content}>
        {children}
        {icon ?? (
          <ChevronRightIcon
            size={50}
            color={row.disabled ? withAlpha(textLowContrast, 50) : textLowContrast}
            style={{ marginRight: spacing(1) }}
          />
        )}
      </StyledRow>
    </Pressable>
  );
}

import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { withAlpha } from '@/shared/theme/withAlpha';
import { StyledRow } from './layout';

interface TertiaryNavItemProps {
  children: ReactNode;
  onPress: () => void;
  disabled?: boolean;
  /** In place of the chevron. */
  icon?: ReactNode;
  testID?: string;
}

/** A row of a menu. */
export function TertiaryNavItem({ children, onPress, disabled, icon, testID }: TertiaryNavItemProps) {
  const { textLowContrast } = useTheme();
  return (
    <Pressable accessibilityRole="button" disabled={disabled} onPress={onPress} testID={testID}>
      <StyledRow alignItems="center" justifyContent="space-between">
        {children}
        {icon ?? (
          <Icon
            name={IconNames.Chevron}
            size={50}
            color={disabled ? withAlpha(textLowContrast, 50) : textLowContrast}
            style={{ transform: [{ rotate: '180deg' }], paddingRight: spacing(1) }}
          />
        )}
      </StyledRow>
    </Pressable>
  );
}

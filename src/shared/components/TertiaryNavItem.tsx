import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { ChevronRightIcon } from '@/shared/icons/fixedIcons';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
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
export function TertiaryNavItem({ children, onPress, disabled, icon, testID }: TertiaryNavItemProps) {
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={({ pressed }) => ({ opacity: disabled ? 0.5 : pressed ? 0.7 : 1 })}
    >
      <Item alignItems="center" justifyContent="space-between">
        {children}
        {icon ?? <ChevronRightIcon size={50} style={styles.chevron} />}
      </Item>
    </Pressable>
  );
}

// The chevron's drawing has a margin of its own, so the row needs less padding.
const Item = styled(StyledRow)({ minHeight: 58, paddingVertical: spacing(0.5) });
const styles = StyleSheet.create({
  chevron: { marginRight: -spacing(2) },
});

import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { OnwardsIcon } from '@/shared/icons/fixedIcons';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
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
        {icon ?? <OnwardsIcon size={50} style={styles.onwards} />}
      </Item>
    </Pressable>
  );
}

// The chevron has room around it: enough above and below, and more at its side than the row's edge needs.
const Item = styled(StyledRow)({ minHeight: 58, paddingVertical: spacing(0.5) });
const styles = StyleSheet.create({
  onwards: { marginRight: -spacing(2) },
});

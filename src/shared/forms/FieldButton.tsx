import { type AccessibilityRole, type AccessibilityState, TouchableOpacity } from 'react-native';
import { Icon } from '@/shared/icons/Icon';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface FieldButtonProps {
  icon: string;
  label: string;
  onPress: () => void;
  role?: AccessibilityRole;
  state?: AccessibilityState;
}

/** A small button at a text field's right end. */
export function FieldButton({ icon, label, onPress, role = 'button', state }: FieldButtonProps) {
  const { textButtonSecondary } = useTheme();
  return (
    <TouchArea
      accessibilityRole={role}
      accessibilityLabel={label}
      accessibilityState={state}
      onPress={onPress}
    >
      <Icon name={icon} size={24} color={textButtonSecondary} />
    </TouchArea>
  );
}

const TouchArea = styled(TouchableOpacity)({
  width: 44,
  height: 44,
  alignItems: 'center',
  justifyContent: 'center',
});

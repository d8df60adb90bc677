/*
 * Shows an icon in the theme's colour that can be pressed, announced as a button or, once `isOn`
 * is given, as a switch with its state.
 */
import { pressedBySpace } from '@/platform/spaceKey';
import { IconTouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface FieldButtonProps {
  icon: string;
  label: string;
  size?: number;
  /** For a button that works as a toggle. */
  isOn?: boolean;
  onPress: () => void;
}

/** A small button at a text field's right end. */
export function FieldButton({ icon, label, size, isOn, onPress }: FieldButtonProps) {
  const { iconDefault } = useTheme();
  // Comparing with undefined keeps `isOn={false}` a switch that is off. Without `isOn` this is
  // `false`, and spreading `false` adds no props.
  const asSwitch = isOn !== undefined && { 'aria-checked': isOn, ...pressedBySpace(onPress) };
  return (
    <TouchTarget
      accessibilityRole={asSwitch ? 'switch' : 'button'}
      accessibilityLabel={label}
      onPress={onPress}
      {...asSwitch}
    >
      <Icon name={icon} size={size} color={iconDefault} />
    </TouchTarget>
  );
}

const TouchTarget = styled(IconTouchArea)({ alignItems: 'flex-end' });

import { View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { pressedBySpace } from '@/platform/spaceKey';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Body } from '@/shared/typography';
import { TouchArea } from './touchAreas';

interface ChipProps {
  label: string;
  /** A longer label for screen readers. It has to begin with the visible label. */
  accessibilityLabel?: string;
  icon?: IconNames;
  /** For a chip that works as a toggle. */
  isOn?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** An outlined chip, for a suggestion or a choice within a form. Filters are `Pill`s. */
export function Chip({ label, accessibilityLabel = label, icon, isOn, disabled, onPress }: ChipProps) {
  const theme = useTheme();
  const color = isOn ? colors.white : theme.textDefault;
  const asSwitch = isOn !== undefined && { 'aria-checked': isOn, ...pressedBySpace(onPress) };
  return (
    <TouchArea
      accessibilityRole={asSwitch ? 'switch' : 'button'}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
      style={{ maxWidth: '100%', opacity: disabled ? 0.5 : 1 }}
      {...asSwitch}
    >
      <Surface
        style={{
          borderColor: isOn ? colors.blue3 : theme.buttonFaint,
          backgroundColor: isOn ? colors.blue3 : theme.background,
        }}
      >
        {icon && <Icon name={icon} size={22} color={color} style={{ marginLeft: -spacing(0.5) }} />}
        <Label numberOfLines={1} style={{ color }}>
          {label}
        </Label>
      </Surface>
    </TouchArea>
  );
}

const Surface = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  minHeight: 34,
  paddingVertical: spacing(0.5),
  paddingHorizontal: spacing(1.5),
  borderWidth: 1,
  borderRadius: 17,
});
const Label = styled(Body)({ flexShrink: 1, marginBottom: 0 });

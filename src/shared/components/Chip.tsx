import { View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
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
  onPress: () => void;
}

/** An outlined chip, for a suggestion within a form. Filters are `Pill`s. */
export function Chip({ label, accessibilityLabel = label, icon, onPress }: ChipProps) {
  const theme = useTheme();
  return (
    <TouchArea
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={{ maxWidth: '100%' }}
    >
      <Surface
        style={{
          borderColor: theme.buttonFaint,
          backgroundColor: theme.background,
        }}
      >
        {icon && (
          <Icon name={icon} size={22} color={theme.textDefault} style={{ marginLeft: -spacing(0.5) }} />
        )}
        <Label numberOfLines={1}>{label}</Label>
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

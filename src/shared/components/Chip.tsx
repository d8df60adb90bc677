import { View } from 'react-native';
import type { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { BodySmall } from '@/shared/typography';
import { TouchArea } from './touchAreas';

interface ChipProps {
  label: string;
  /** A longer label for screen readers. It has to begin with the visible label. */
  accessibilityLabel?: string;
  icon?: IconNames;
  onPress: () => void;
}

/** A filled chip, for a suggestion within a form. Filters are `Pill`s. */
export const Chip = ({ label, accessibilityLabel = label, icon, onPress }: ChipProps) => (
  <TouchArea
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    onPress={onPress}
    style={{ maxWidth: '100%' }}
  >
    <Surface>
      {icon && <Icon name={icon} size={22} color={colors.white} style={{ marginLeft: -spacing(0.5) }} />}
      <Label color="white" numberOfLines={1}>
        {label}
      </Label>
    </Surface>
  </TouchArea>
);

const Surface = styled(View)({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacing(0.5),
  minHeight: 30,
  paddingVertical: spacing(0.5),
  paddingHorizontal: spacing(1),
  borderRadius: 3,
  // The lightest grey on which small white text can be read.
  backgroundColor: colors.gray6,
});
const Label = styled(BodySmall)({ flexShrink: 1, marginBottom: 0 });

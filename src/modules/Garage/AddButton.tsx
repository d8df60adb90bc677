/*
 * Draws a full-width row with a dashed border, in which a plus icon stands before the title. The
 * title is also the accessibility label, so screen readers announce the same words that are
 * visible.
 */
import { View } from 'react-native';
import { IconNames } from '@/model/drawings';
import { TouchArea } from '@/shared/components/touchAreas';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { styled } from '@/shared/theme/styled';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { Label } from '@/shared/typography';

interface AddButtonProps {
  title: string;
  onPress: () => void;
}

/** The button below the products in the rider's own garage that adds another one. */
export function AddButton({ title, onPress }: AddButtonProps) {
  // One theme color serves both the icon and the text, so they stay alike when the theme changes.
  const { textButtonPrimary } = useTheme();
  return (
    <TouchTarget accessibilityRole="button" accessibilityLabel={title} onPress={onPress}>
      <Surface>
        <Icon name={IconNames.Plus} size={40} color={textButtonPrimary} />
        <Label mb={0} style={{ color: textButtonPrimary }}>
          {title}
        </Label>
      </Surface>
    </TouchTarget>
  );
}

const TouchTarget = styled(TouchArea)({ margin: spacing(1) });
/**
 * The height is a minimum, so the row can grow when the rider's font size makes the title taller
 * than 64.
 */
const Surface = styled(View)((theme) => ({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
  minHeight: 64,
  paddingRight: spacing(2),
  borderWidth: 1,
  borderStyle: 'dashed',
  borderColor: theme.textButtonDisabled,
  borderRadius: spacing(1),
}));

import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { TouchArea } from './touchAreas';

interface MoreButtonProps {
  onPress: () => void;
  /** Says what the menu is about. */
  accessibilityLabel?: string;
}

/** Opens the menu of what can be done with what it stands beside. */
export function MoreButton({
  onPress,
  accessibilityLabel = I18n.t('client.newsFeedTab.postButtons.options'),
}: MoreButtonProps) {
  const { textButtonSecondary } = useTheme();
  return (
    <TouchArea accessibilityRole="button" accessibilityLabel={accessibilityLabel} onPress={onPress}>
      <Icon name={IconNames.More} size={45} color={textButtonSecondary} />
    </TouchArea>
  );
}

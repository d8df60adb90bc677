import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Icon } from '@/shared/icons/Icon';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { TouchArea } from './touchAreas';

interface MoreButtonProps {
  onPress: () => void;
  /** What the menu is about, for screen readers. */
  accessibilityLabel?: string;
}

/** Opens the menu of actions for the item beside it. */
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

import type { StyleProp } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import type { DrawingStyle } from '@/shared/icons/drawnIcons';
import { Icon } from '@/shared/icons/Icon';
import { spacing } from '@/shared/theme/sizes';
import { useTheme } from '@/shared/theme/ThemeProvider';
import { TouchArea } from './touchAreas';

interface MoreIconProps {
  size?: number;
  /** By default the icon keeps a distance to what is at its right. */
  style?: StyleProp<DrawingStyle>;
}

interface MoreButtonProps extends MoreIconProps {
  onPress: () => void;
  /** What the menu is about, for screen readers. */
  accessibilityLabel?: string;
}

/** Opens the menu of actions for a page or for the item beside it. */
export const MoreButton = ({
  onPress,
  accessibilityLabel = I18n.t('client.newsFeedTab.postButtons.options'),
  ...icon
}: MoreButtonProps) => (
  <TouchArea accessibilityRole="button" accessibilityLabel={accessibilityLabel} onPress={onPress}>
    <MoreIcon {...icon} />
  </TouchArea>
);

const MoreIcon = ({ size = 50, style = { marginRight: spacing(1) } }: MoreIconProps) => (
  <Icon name={IconNames.More} size={size} color={useTheme().buttonSecondary} style={style} />
);

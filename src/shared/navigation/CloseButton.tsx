import type { StyleProp } from 'react-native';
import { I18n } from '@/localization';
import { IconNames } from '@/model/drawings';
import { Touchable } from '@/shared/components/Touchable';
import type { DrawingStyle } from '@/shared/icons/drawnIcons';
import { Icon } from '@/shared/icons/Icon';
import { useTheme } from '@/shared/theme/ThemeProvider';

interface Props {
  onPress: () => void;
  style?: StyleProp<DrawingStyle>;
}

/** Leaves a form without saving it. Shown on the left of its header. */
export const CloseButton = ({ onPress, style }: Props) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={I18n.t('client.components.composeButton.close')}
    onPress={onPress}
  >
    <CloseIcon style={style} />
  </Touchable>
);

export const CloseIcon = ({ style }: Pick<Props, 'style'>) => (
  <Icon name={IconNames.X} size={50} color={useTheme().buttonSecondary} style={style} />
);

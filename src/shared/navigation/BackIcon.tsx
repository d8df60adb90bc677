import type { StyleProp } from 'react-native';
import { IconNames } from '@/model/drawings';
import type { DrawingStyle } from '@/shared/icons/drawnIcons';
import { Icon } from '@/shared/icons/Icon';
import { useTheme } from '@/shared/theme/ThemeProvider';

/** The icon of `BackButton`. */
export const BackIcon = ({ style }: { style?: StyleProp<DrawingStyle> }) => (
  <Icon name={IconNames.Chevron} size={50} color={useTheme().buttonSecondary} style={style} />
);

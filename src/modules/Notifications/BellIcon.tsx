import type { StyleProp } from 'react-native';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import type { DrawingStyle } from '@/shared/icons/drawnIcons';
import { Icon } from '@/shared/icons/Icon';
import { colors } from '@/shared/theme/colors';

export const BellIcon = ({ style }: { style?: StyleProp<DrawingStyle> }) => (
  <Icon name={useHolidayContext().bellIcon} size={50} color={colors.gray} style={style} />
);

/*
 * Draws the bell in the gray of the header icons, under the name that the holiday context
 * currently gives for it.
 */
import type { StyleProp } from 'react-native';
import { useHolidayContext } from '@/shared/holiday/HolidayProvider';
import { colors } from '@/shared/theme/colors';
import type { DrawingStyle } from './drawnIcons';
import { Icon } from './Icon';

export const BellIcon = ({ style }: { style?: StyleProp<DrawingStyle> }) => (
  <Icon name={useHolidayContext().bellIcon} size={50} color={colors.gray} style={style} />
);

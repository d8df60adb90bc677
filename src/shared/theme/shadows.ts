import type { ViewStyle } from 'react-native';
import { colors } from './colors';
import { withAlpha } from './withAlpha';

/** The shadow of buttons and cards that float above other content, such as a map. */
export const floatingShadow: ViewStyle = {
  boxShadow: [{ offsetX: 0, offsetY: 2, blurRadius: 6, color: withAlpha(colors.black, 40) }],
};

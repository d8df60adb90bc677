import type { ViewStyle } from 'react-native';

/** The style of a view that browsers paint faster when it is clipped. Phones gain nothing from it. */
export const clipped: ViewStyle = {};

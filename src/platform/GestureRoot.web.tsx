import { View } from 'react-native';

/** Browsers need no wrapper, and the gesture package is larger than the rest of the first screen. */
export const GestureRoot = View;

import { View } from 'react-native';

/** A browser recognises gestures everywhere, and the package is larger than all the rest of the first screen. */
export const GestureRoot = View;

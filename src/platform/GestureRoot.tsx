import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** Gestures are recognised only in here. This file has to be the first that the application loads. */
export const GestureRoot = GestureHandlerRootView;

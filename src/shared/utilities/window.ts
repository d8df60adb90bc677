import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The shorter side of the window at the start, in points: as wide as a picture gets, however the phone is turned. */
export const WINDOW_BREADTH = Math.round(Math.min(width, height));
export const WINDOW_LENGTH = Math.round(Math.max(width, height));

import { Dimensions } from 'react-native';

const { width, height } = Dimensions.get('window');

/**
 * The shorter side of the window when the application started, in points: the maximum width of pictures, in both
 * orientations.
 */
export const WINDOW_BREADTH = Math.round(Math.min(width, height));
export const WINDOW_LENGTH = Math.round(Math.max(width, height));

import { Platform } from 'react-native';

/**
 * Props for a touchable that acts as a checkbox, a radio button or a switch: the space bar presses it. In
 * browsers, touchables do this only if they are buttons.
 */
export const pressedBySpace = (onPress: () => void) =>
  Platform.OS === 'web'
    ? {
        onKeyDownCapture: (event: KeyboardEvent) => {
          if (event.key !== ' ') return;
          event.preventDefault();
          onPress();
        },
      }
    : undefined;

import { Platform } from 'react-native';

/**
 * Inputs for a touchable that is a checkbox, a radio button or a switch: the space bar presses it. In a browser,
 * touchables see to that by themselves only when they are buttons.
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

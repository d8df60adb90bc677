import { Platform } from 'react-native';

/** Inputs for a link inside a text: the return key opens it. In a browser, texts don't see to that by themselves. */
export const openedByReturn = (onPress: () => void) =>
  Platform.OS === 'web'
    ? {
        onKeyDown: (event: KeyboardEvent) => {
          if (event.key !== 'Enter') return;
          event.stopPropagation();
          onPress();
        },
      }
    : undefined;

import { type NativeSyntheticEvent, Platform } from 'react-native';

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

/**
 * Inputs for a text field of several lines: where a keyboard has a shift key for the next line, the return key alone sends.
 * On phones it goes on with the next line.
 */
export const sentByReturn = (onSend: () => void) =>
  Platform.OS === 'web'
    ? {
        onKeyPress: (event: NativeSyntheticEvent<object>) => {
          const { key, shiftKey, isComposing } = event.nativeEvent as KeyboardEvent;
          // Return also ends the choice among the characters that the letters stand for.
          if (key !== 'Enter' || shiftKey || isComposing) return;
          event.preventDefault();
          onSend();
        },
      }
    : undefined;

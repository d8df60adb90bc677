import { type NativeSyntheticEvent, Platform } from 'react-native';

/** Props for a link inside a text: Enter opens it. Browsers don't do this for texts. */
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
 * Props for a multiline text field: in browsers Enter sends and Shift+Enter starts a new line. On phones
 * Return starts a new line.
 */
export const sentByReturn = (onSend: () => void) =>
  Platform.OS === 'web'
    ? {
        onKeyPress: (event: NativeSyntheticEvent<object>) => {
          const { key, shiftKey, isComposing } = event.nativeEvent as KeyboardEvent;
          // During text composition, as in Japanese, Enter confirms the characters.
          if (key !== 'Enter' || shiftKey || isComposing) return;
          event.preventDefault();
          onSend();
        },
      }
    : undefined;

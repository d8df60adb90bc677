import { BackHandler } from 'react-native';

/** Returns true when it handled the press. */
export type BackPressHandler = () => boolean;

/**
 * Registers a handler for the Back button. The newest handler is called first, and the others until one handles
 * the press. Returns the function that removes the handler.
 */
export function onBackPress(handler: BackPressHandler): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/**
 * Sets what happens when no handler handles the press: the navigation goes back one screen. Only browsers need
 * it; on phones the navigation container listens to the button itself.
 */
export function onUnhandledBackPress(_goBack: BackPressHandler): () => void {
  return () => {};
}

import { BackHandler } from 'react-native';

/** Gives true when it took the press. */
export type BackPressHandler = () => boolean;

/**
 * Lets a screen or an overlay take the press of the Back button: the newest handler is asked first, until
 * one takes it. Gives the function that takes the handler away.
 */
export function onBackPress(handler: BackPressHandler): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/**
 * What a press does that no handler took: the navigation goes a screen back. Only a browser needs to be
 * told, since on phones the navigation container listens to the button itself.
 */
export function onUntakenBackPress(_goBack: BackPressHandler): () => void {
  return () => {};
}

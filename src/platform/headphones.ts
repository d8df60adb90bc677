import { type NativeModule, requireNativeModule } from 'expo';
import { Platform } from 'react-native';

/** `modules/headphones`: Brumo's own for Android. An iPhone pauses its players by itself. */
declare class HeadphonesModule extends NativeModule<{ unplugged: () => void }> {}

/**
 * Calls on Android when the headphones are pulled out or lose their connection, and sound would come out of the
 * loudspeaker. Returns what ends the listening.
 */
export function onHeadphonesUnplugged(listener: () => void): () => void {
  if (Platform.OS !== 'android') return () => {};
  const subscription = requireNativeModule<HeadphonesModule>('Headphones').addListener('unplugged', listener);
  return () => subscription.remove();
}

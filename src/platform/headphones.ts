import { type NativeModule, requireNativeModule } from 'expo';
import { Platform } from 'react-native';

/**
 * Brumo's own native module for Android, in `modules/headphones`. iPhones pause their players by themselves.
 */
declare class HeadphonesModule extends NativeModule<{ unplugged: () => void }> {}

/**
 * Android only: called when the headphones are unplugged or disconnected and sound would come out of the
 * loudspeaker. Returns the unsubscribe function.
 */
export function onHeadphonesUnplugged(listener: () => void): () => void {
  if (Platform.OS !== 'android') return () => {};
  const subscription = requireNativeModule<HeadphonesModule>('Headphones').addListener('unplugged', listener);
  return () => subscription.remove();
}

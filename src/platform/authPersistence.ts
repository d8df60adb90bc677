import AsyncStorage from '@react-native-async-storage/async-storage';
import * as auth from 'firebase/auth';

/** The phones' build of the SDK has this function; its published types leave it out. */
interface PhoneAuth {
  getReactNativePersistence(storage: typeof AsyncStorage): auth.Persistence;
}

/** Keeps a rider signed in when the application starts again. */
export const authPersistence = (auth as unknown as PhoneAuth).getReactNativePersistence(AsyncStorage);

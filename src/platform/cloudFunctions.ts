import { authReady } from './authentication';
import { NO_CONNECTION, PlatformFailure } from './failure';
import { lazyLoad } from './lazyLoad';

/** Loaded on first use, since riders rarely call a function. */
const connect = lazyLoad(async () => {
  const [sdk, { firebaseApp, localFirebase }] = await Promise.all([
    import('firebase/functions'),
    import('./firebase'),
    authReady(),
  ]);
  const functions = sdk.getFunctions(firebaseApp);
  if (localFirebase) sdk.connectFunctionsEmulator(functions, localFirebase.hostname, localFirebase.port);
  return { ...sdk, functions };
});

/**
 * Calls a Cloud Function as the signed-in rider. Rejects with `NO_CONNECTION` when there is no response, and with the
 * SDK's error when the function refuses.
 */
export async function callFunction(name: string, data: unknown): Promise<{ readonly data: unknown }> {
  const { httpsCallable, functions } = await connect();
  try {
    return await httpsCallable(functions, name)(data);
  } catch (error) {
    // Without a response, the error's message is only its code. Errors of the function have a message of their own.
    const { message } = error as Error;
    if (NO_RESPONSE_CODES.includes(message)) throw new PlatformFailure(NO_CONNECTION, 'Network Error');
    throw error;
  }
}

const NO_RESPONSE_CODES = ['internal', 'unavailable', 'deadline-exceeded'];

import { authReady } from './authentication';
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

/** Calls a Cloud Function in the name of the signed-in rider. */
export async function callFunction(name: string, data: unknown): Promise<{ readonly data: unknown }> {
  const { httpsCallable, functions } = await connect();
  return httpsCallable(functions, name)(data);
}

import { connectFunctionsEmulator, getFunctions, httpsCallable } from 'firebase/functions';
import { firebaseApp, localFirebase } from './firebase';

const functions = getFunctions(firebaseApp);
if (localFirebase) connectFunctionsEmulator(functions, localFirebase.hostname, localFirebase.port);

/** Calls a Cloud Function in the name of the signed-in rider. */
export async function callFunction(name: string, data: unknown): Promise<{ readonly data: unknown }> {
  return httpsCallable(functions, name)(data);
}

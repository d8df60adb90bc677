import { initializeApp } from 'firebase/app';
import { deployment } from './deployment';

export const firebaseApp = initializeApp(deployment.firebase);

/** Where the local services stand in for Firebase's; `null` in a real deployment. */
export const localFirebase = deployment.localServices === null ? null : placeOf(deployment.localServices);

function placeOf(origin: string) {
  const { hostname, port } = new URL(origin);
  // Firestore answers on the next port: a browser allows few connections to one, and Firestore holds some open.
  return { origin, hostname, port: Number(port), firestorePort: Number(port) + 1 };
}

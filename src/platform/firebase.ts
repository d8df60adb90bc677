import { initializeApp } from 'firebase/app';
import { deployment } from './deployment';

export const firebaseApp = initializeApp(deployment.firebase);

/** Address of the local services if they replace Firebase; `null` in a real deployment. */
export const localFirebase = deployment.localServices === null ? null : serversAt(deployment.localServices);

function serversAt(origin: string) {
  const { hostname, port } = new URL(origin);
  // Firestore uses the next port: it keeps some connections open, and browsers limit the connections to one
  // port.
  return { origin, hostname, port: Number(port), firestorePort: Number(port) + 1 };
}

import { indexedDBLocalPersistence } from 'firebase/auth';

export const authPersistence = indexedDBLocalPersistence;

import { getRandomValues } from 'expo-crypto';

/** Hermes has no `crypto`, so phones use the system's random numbers through expo-crypto. */
export const secureRandom: Pick<Crypto, 'getRandomValues'> = globalThis.crypto ?? { getRandomValues };

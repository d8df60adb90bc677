import { getRandomValues } from 'expo-crypto';

/** Hermes lacks the standard source of strong randomness, so phones bring their own. */
export const secureRandom: Pick<Crypto, 'getRandomValues'> = globalThis.crypto ?? { getRandomValues };

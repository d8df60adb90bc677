export const secureRandom: Pick<Crypto, 'getRandomValues'> = crypto;

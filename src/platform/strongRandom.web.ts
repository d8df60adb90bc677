export const strongRandom: Pick<Crypto, 'getRandomValues'> = crypto;

/** Resolves after this time. In the background, phones may stop their timers. */
export const delay = (milliseconds: number): Promise<void> =>
  new Promise((done) => setTimeout(done, milliseconds));

let pause: Promise<unknown> | undefined;

/** Delays GET requests, so that their answers include what the rider did before. */
export function pauseReads(until: Promise<unknown>): void {
  pause = until;
  const end = () => {
    if (pause === until) pause = undefined;
  };
  until.then(end, end);
}

/** What GET requests have to wait for; `undefined` when there is nothing. */
export const currentReadPause = (): Promise<unknown> | undefined => pause;

let pause: Promise<unknown> | undefined;

/** Delays GET requests, so that their responses include what the rider did before. */
export function pauseReads(until: Promise<unknown>): void {
  pause = until;
  const resume = () => {
    if (pause === until) pause = undefined;
  };
  until.then(resume, resume);
}

/** What GET requests have to wait for; `undefined` when there is nothing. */
export const currentReadPause = (): Promise<unknown> | undefined => pause;

let held: Promise<unknown> | undefined;

/** Delays GET requests, so that their answers include what the rider did before. */
export function pauseReads(until: Promise<unknown>): void {
  held = until;
  const end = () => {
    if (held === until) held = undefined;
  };
  until.then(end, end);
}

/** What GET requests have to wait for; `undefined` when there is nothing. */
export const pausedReads = (): Promise<unknown> | undefined => held;

let held: Promise<unknown> | undefined;

/** Keeps back what is read from the server, so that it knows of what a rider did before. */
export function pauseReads(until: Promise<unknown>): void {
  held = until;
  const end = () => {
    if (held === until) held = undefined;
  };
  until.then(end, end);
}

/** Nothing while reads may leave. */
export const pausedReads = (): Promise<unknown> | undefined => held;

/** What was asked for and is not answered yet, each with what waits for its end. */
const underWay = new Map<object, (() => void)[]>();

export function beginRequest(request: object): void {
  underWay.set(request, []);
}

export function endRequest(request: object): void {
  for (const end of underWay.get(request) ?? []) end();
  underWay.delete(request);
}

/**
 * Resolves when every request that is under way now has been answered, and whoever asked has had time to take the answer
 * in. An answer that comes later was asked for later: it knows of all that the server knows now.
 */
export async function pendingRequestsSettled(): Promise<void> {
  await Promise.all([...underWay.values()].map((waiting) => new Promise<void>((end) => waiting.push(end))));
  await new Promise((done) => setTimeout(done, 0));
}

/** For an answer that is not taken in at once, as behind a spinner: it counts as under way until `work` is over. */
export async function trackRequest<Result>(work: Promise<Result>): Promise<Result> {
  beginRequest(work);
  try {
    return await work;
  } finally {
    endRequest(work);
  }
}

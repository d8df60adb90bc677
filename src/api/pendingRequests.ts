import { delay } from '@/platform/delay';

/** The requests that have no response yet, each with the callbacks that wait for its end. */
const pending = new Map<object, (() => void)[]>();

/**
 * Resolves when every request that is pending now has its response, and its caller has had time to store it.
 * Later responses belong to later requests, so they contain all that the server knows now.
 */
export async function pendingRequestsSettled(): Promise<void> {
  await Promise.all(
    [...pending.values()].map((callbacks) => new Promise<void>((resolve) => callbacks.push(resolve))),
  );
  await delay(0);
}

/** For how long reads may lack what the server has accepted: it executes commands a moment later. Tests set less. */
export const executionLag = { ms: 10_000 };

/** Whether reads that begin now contain a command that the server has accepted at this time. */
export const isExecuted = (acceptedAt = Number.POSITIVE_INFINITY): boolean =>
  acceptedAt + executionLag.ms <= Date.now();

/** Resolves when reads that begin now contain all commands that the server has accepted so far. */
export const commandsExecuted = (): Promise<void> => delay(executionLag.ms);

/**
 * For a response that is not stored at once, such as one behind a spinner: the request counts as pending until `work`
 * is over.
 */
export async function trackRequest<Result>(work: Promise<Result>): Promise<Result> {
  pending.set(work, []);
  try {
    return await work;
  } finally {
    for (const resolve of pending.get(work) ?? []) resolve();
    pending.delete(work);
  }
}

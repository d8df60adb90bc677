import { delay } from './delay';

/** The longest time that other downloads wait, in case the first content never comes. */
const MAX_WAIT_MS = 5_000;

let loading: Promise<void> | undefined;
let notifyStarted = () => {};
const started = new Promise<void>((resolve) => {
  notifyStarted = resolve;
});

/**
 * Gives the first content, such as the feed, priority over large downloads that can wait. Call the returned
 * function once the content is there. Only the first caller gets priority.
 */
export function startFirstContent(): () => void {
  if (loading !== undefined) return () => {};
  let finish = () => {};
  loading = new Promise((resolve) => {
    finish = resolve;
    setTimeout(resolve, MAX_WAIT_MS);
  });
  notifyStarted();
  return () => finish();
}

/** Resolves when the first content is there, or at once if none is loading. */
export const afterFirstContent = async (): Promise<void> => loading;

/** Like `afterFirstContent`, for callers that run before the first screen could call `startFirstContent`. */
export async function afterFirstScreen(): Promise<void> {
  await Promise.race([started, delay(MAX_WAIT_MS)]);
  await loading;
}

/** The longest time that other downloads wait, in case the first content never comes. */
const PATIENCE_MS = 5_000;

let turn: Promise<void> | undefined;
let noteTaken = () => {};
const isTaken = new Promise<void>((done) => {
  noteTaken = done;
});

/**
 * Gives the first content, such as the feed, priority over large downloads that can wait. Call the returned
 * function once the content is there. Only the first caller gets priority.
 */
export function startFirstContent(): () => void {
  if (turn !== undefined) return () => {};
  let end = () => {};
  turn = new Promise((done) => {
    end = done;
    setTimeout(done, PATIENCE_MS);
  });
  noteTaken();
  return () => end();
}

/** Resolves when the first content is there, or at once if none is loading. */
export const afterFirstContent = async (): Promise<void> => turn;

/** Like `afterFirstContent`, for callers that run before the first screen could call `startFirstContent`. */
export async function afterFirstScreen(): Promise<void> {
  await Promise.race([isTaken, new Promise((done) => setTimeout(done, PATIENCE_MS))]);
  await turn;
}

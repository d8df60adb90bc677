/** So long the others wait at most: the first list may never come. */
const PATIENCE_MS = 5_000;

let turn: Promise<void> | undefined;
let noteTaken = () => {};
const isTaken = new Promise<void>((done) => {
  noteTaken = done;
});

/**
 * For what the rider is to see first: large parts of the application that can wait are loaded when the function that this
 * returns was called. Only the first caller gets a turn.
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

/** Resolves when the connection and the processor are free for what can wait. */
export const afterFirstContent = async (): Promise<void> => turn;

/** The same for what begins before any screen stands, when nobody can have taken the turn yet. */
export async function afterFirstScreen(): Promise<void> {
  await Promise.race([isTaken, new Promise((done) => setTimeout(done, PATIENCE_MS))]);
  await turn;
}

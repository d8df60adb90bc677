import { appState } from './appState';
import { delay } from './delay';
import { withRetries } from './withRetries';

/** The pause before the first retry, in milliseconds. It doubles each time, up to the longest. */
const FIRST_PAUSE = 50;
const MAX_PAUSE = 800;

/**
 * Uses the device's storage, and retries for about a second: Android's secure store fails now and then. After a
 * restart, an iPhone may launch the application in the background before the rider has unlocked it. Until then nothing
 * can be read, so in the background this retries for as long as it takes.
 */
export const retryStorage = <Result>(work: () => Promise<Result>): Promise<Result> =>
  withRetries(work, async (error, retries) => {
    const pause = FIRST_PAUSE * 2 ** retries;
    if (pause > MAX_PAUSE && appState.current() !== 'background') throw error;
    await delay(Math.min(pause, MAX_PAUSE));
  });

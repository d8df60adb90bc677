import { appState } from './appState';
import { delay } from './delay';

/** The pause before the first retry, in milliseconds. It doubles each time, up to the longest. */
const FIRST_PAUSE = 50;
const LONGEST_PAUSE = 800;

/**
 * Uses the device's storage, and retries for about a second: Android's secure store fails now and then. After a
 * restart, an iPhone may launch the application in the background before the rider has unlocked it. Until then it lets
 * nothing be read, so in the background this retries for as long as it takes.
 */
export async function retryStorage<Result>(work: () => Promise<Result>): Promise<Result> {
  for (let pause = FIRST_PAUSE; ; pause *= 2) {
    try {
      return await work();
    } catch (error) {
      if (pause > LONGEST_PAUSE && appState.current() !== 'background') throw error;
      await delay(Math.min(pause, LONGEST_PAUSE));
    }
  }
}

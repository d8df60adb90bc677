import { act } from '@testing-library/react-native';

const PAUSE_MS = 10;
/** A busy machine may take many times as long as an idle one. */
const TRIES = 1_500;

/**
 * Waits until something is so, and draws what comes in meanwhile. `check` says so by giving anything but `false`, or by
 * expectations that hold: `until(() => expect(received()).toHaveLength(2))`.
 */
export async function until(check: () => unknown): Promise<void> {
  for (let left = TRIES; ; left -= 1) {
    try {
      if ((await check()) !== false) return;
      if (left === 0) throw new Error(`This never came to be: ${check}`);
    } catch (failure) {
      if (left === 0) throw failure;
    }
    await act(() => new Promise((done) => setTimeout(done, PAUSE_MS)));
  }
}

/** For what must not happen: gives it the time in which it would. */
export async function pause(milliseconds = 50): Promise<void> {
  await act(() => new Promise((done) => setTimeout(done, milliseconds)));
}

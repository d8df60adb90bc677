import { act } from '@testing-library/react-native';

const PAUSE_MS = 10;
/** A busy machine may take many times as long as an idle one. */
const MAX_TRIES = 1_500;

/**
 * Waits until `check` passes: until it returns anything but `false` and throws nothing, as in `until(() =>
 * expect(received()).toHaveLength(2))`. Renders updates meanwhile.
 */
export async function until(check: () => unknown): Promise<void> {
  for (let tries = 1; ; tries += 1) {
    try {
      if ((await check()) !== false) return;
      if (tries === MAX_TRIES) throw new Error(`This never passed: ${check}`);
    } catch (failure) {
      if (tries === MAX_TRIES) throw failure;
    }
    await act(() => new Promise((done) => setTimeout(done, PAUSE_MS)));
  }
}

/** Waits, for a test that something does not happen. */
export async function pause(milliseconds = 50): Promise<void> {
  await act(() => new Promise((done) => setTimeout(done, milliseconds)));
}

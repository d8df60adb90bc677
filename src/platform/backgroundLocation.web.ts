import type { BackgroundLocation } from './backgroundLocation';
import { watchPosition } from './location';

type Listener = Parameters<BackgroundLocation['listen']>;

const listeners = new Set<Listener>();
let end: (() => void) | null = null;

/** A browser follows the device only as long as the page stays open. */
export const backgroundLocation: BackgroundLocation = {
  async start() {
    end ??= watchPosition(
      (fix) => {
        for (const [onFix] of listeners) void onFix(fix);
      },
      ({ message }) => {
        for (const [, onFailure] of listeners) onFailure?.(message);
      },
    );
  },
  async rest() {
    await backgroundLocation.stop();
  },
  describe() {},
  async stop() {
    end?.();
    end = null;
  },
  listen(...listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

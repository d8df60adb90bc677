import { metresBetween } from '@/model/distance';
import type { Coordinates } from '@/model/records';
import type { BackgroundLocation } from './backgroundLocation';
import { watchPosition } from './location';

type Listener = Parameters<BackgroundLocation['subscribe']>;

/** In metres, as on phones: smaller movements are not reported. */
const LEAST_WAY = 12;

const listeners = new Set<Listener>();
let end: (() => void) | null = null;

/** Browsers track the position only while the page is open. */
export const backgroundLocation: BackgroundLocation = {
  async start() {
    let last: Coordinates | undefined;
    end ??= watchPosition(
      (fix) => {
        if (last && metresBetween(last, fix.coords) < LEAST_WAY) return;
        last = fix.coords;
        for (const [onFixes] of listeners) void onFixes([fix]);
      },
      ({ code }) => {
        for (const [, onObstacle] of listeners) onObstacle?.(code);
      },
    );
  },
  async rest() {
    await backgroundLocation.stop();
  },
  async describe() {},
  wakeAt(time, run) {
    setTimeout(run, time - Date.now());
  },
  async stop() {
    end?.();
    end = null;
  },
  subscribe(...listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

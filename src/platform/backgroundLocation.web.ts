import { metresBetween } from '@/model/distance';
import type { Coordinates } from '@/model/records';
import type { BackgroundLocation } from './backgroundLocation';
import { backgroundLocationEvents } from './backgroundLocationEvents';
import { watchPosition } from './location';

/** In metres, as on Android: smaller movements are not reported. */
const MIN_DISTANCE = 12;

let stopWatching: (() => void) | null = null;

/** Browsers track the position only while the page is open. */
export const backgroundLocation: BackgroundLocation = {
  async start() {
    backgroundLocationEvents.markStart();
    let last: Coordinates | undefined;
    stopWatching ??= watchPosition(
      (fix) => {
        // Also while the bike stands still: the permission may just be back.
        backgroundLocationEvents.emitObstacle(undefined);
        if (last && metresBetween(last, fix.coords) < MIN_DISTANCE) return;
        last = fix.coords;
        backgroundLocationEvents.emit([fix]);
      },
      ({ code }) => backgroundLocationEvents.emitObstacle(code),
    );
  },
  async pause() {
    await backgroundLocation.stop();
  },
  async updateNotification() {},
  runAt(time, run) {
    setTimeout(run, time - Date.now());
  },
  async stop() {
    stopWatching?.();
    stopWatching = null;
  },
  onPositions: backgroundLocationEvents.onPositions,
  onObstacle: backgroundLocationEvents.onObstacle,
};

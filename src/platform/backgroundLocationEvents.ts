import type { LocationFix } from '@/model/records';
import type { Obstacle } from './backgroundLocationTypes';
import { createListeners } from './listeners';

const positions = createListeners<[fixes: readonly LocationFix[]]>();
const obstacles = createListeners<[obstacle: Obstacle | undefined]>();

/** When tracking started; undefined once a position has arrived. */
let startedAt: number | undefined;

/** How much older than the start the first position may be. */
const MAX_AGE_MS = 60_000;

/** Drops the first position if it is too old: phones may begin with a cached one. */
function withoutCachedFix(fixes: readonly LocationFix[]): readonly LocationFix[] {
  const [first, ...others] = fixes;
  const isOld = first && startedAt && first.timestamp < startedAt - MAX_AGE_MS;
  if (first) startedAt = undefined;
  return isOld ? others : fixes;
}

/**
 * Passes positions and obstacles from the phone's background service to the subscribers of
 * `backgroundLocation`.
 */
export const backgroundLocationEvents = {
  markStart(): void {
    startedAt = Date.now();
  },
  emit(received: readonly LocationFix[]): void {
    const fixes = withoutCachedFix(received);
    if (fixes.length > 0) positions.notify(fixes);
  },
  emitObstacle: obstacles.notify,
  onPositions: positions.subscribe,
  onObstacle: obstacles.subscribe,
};

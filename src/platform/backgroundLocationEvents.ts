import type { LocationFix } from '@/model/records';
import type { Obstacle } from './backgroundLocationTypes';
import { createListeners } from './listeners';

const positions = createListeners<[fixes: readonly LocationFix[]]>();
const obstacles = createListeners<[obstacle: Obstacle | undefined]>();

/** When tracking started; undefined once a position has arrived. */
let searchingSince: number | undefined;

/** Drops the first position if it is older than the start: phones may begin with a cached one. */
function withoutCachedFix(fixes: readonly LocationFix[]): readonly LocationFix[] {
  const [first, ...others] = fixes;
  const isOld = first && searchingSince && first.timestamp < searchingSince - MEMORY_MS;
  if (first) searchingSince = undefined;
  return isOld ? others : fixes;
}
const MEMORY_MS = 60_000;

/**
 * Passes positions and obstacles from the phone's background service to the subscribers of
 * `backgroundLocation`.
 */
export const backgroundLocationEvents = {
  markStart(): void {
    searchingSince = Date.now();
  },
  emit(found: readonly LocationFix[]): void {
    const fixes = withoutCachedFix(found);
    if (fixes.length > 0) positions.notify(fixes);
  },
  emitObstacle: obstacles.notify,
  onPositions: positions.subscribe,
  onObstacle: obstacles.subscribe,
};

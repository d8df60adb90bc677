import type { LocationFix } from '@/model/records';
import type { BackgroundLocation, Obstacle } from './backgroundLocationTypes';

const listeners = new Set<Parameters<BackgroundLocation['subscribe']>>();

/** When tracking started; undefined once a position has arrived. */
let searchingSince: number | undefined;

/** Drops the first position if it is older than the start: phones may begin with a cached one. */
function withoutMemory(fixes: readonly LocationFix[]): readonly LocationFix[] {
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
  beginSearch(): void {
    searchingSince = Date.now();
  },
  emit(found: readonly LocationFix[]): void {
    const fixes = withoutMemory(found);
    if (fixes.length > 0) for (const [onFixes] of listeners) void onFixes(fixes);
  },
  emitObstacle(obstacle: Obstacle | undefined): void {
    for (const [, onObstacle] of listeners) onObstacle?.(obstacle);
  },
  subscribe(...listener: Parameters<BackgroundLocation['subscribe']>): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

import type { LocationFix } from '@/model/records';
import type { BackgroundLocation, Obstacle } from './backgroundLocationTypes';

const listeners = new Set<Parameters<BackgroundLocation['listen']>>();

/** When the search began, until something is found. */
let searchingSince: number | undefined;

/** Phones may begin with the position that they remember, from another place and another hour. */
function withoutMemory(fixes: readonly LocationFix[]): readonly LocationFix[] {
  const [first, ...others] = fixes;
  const isOld = first && searchingSince && first.timestamp < searchingSince - MEMORY_MS;
  if (first) searchingSince = undefined;
  return isOld ? others : fixes;
}
const MEMORY_MS = 60_000;

/** Hands what a phone finds in the background to those who listen to `backgroundLocation`. */
export const backgroundLocationEvents = {
  beginSearch(): void {
    searchingSince = Date.now();
  },
  async emit(found: readonly LocationFix[]): Promise<void> {
    const fixes = withoutMemory(found);
    if (fixes.length > 0) await Promise.all([...listeners].map(([onFixes]) => onFixes(fixes)));
  },
  emitObstacle(obstacle: Obstacle | undefined): void {
    for (const [, onObstacle] of listeners) onObstacle?.(obstacle);
  },
  listen(...listener: Parameters<BackgroundLocation['listen']>): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

import type { ClubSummary } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { useWasChanged } from '@/shared/clubs/clubChanges';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';

/**
 * How many members a club has. A search tells how many there were: once the rider has joined the club or left it, the count
 * is the one that its page shows.
 */
export function useMemberCount({ _id, memberCount = 0 }: ClubSummary): number {
  const path = useWasChanged(_id) ? databasePath('clubs', 'directory', _id, 'memberCount') : null;
  return useDatabaseValue<number>(path) ?? memberCount;
}

import type { ClubSummary } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { useWasClubChanged } from '@/shared/clubs/pendingClubCommands';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';

/**
 * How many members a club has. The count in a search result is out of date once the rider has joined or left the club:
 * then the live one is used.
 */
export function useMemberCount({ _id, memberCount = 0 }: ClubSummary): number {
  const path = useWasClubChanged(_id) ? databasePath('clubs', 'directory', _id, 'memberCount') : null;
  return useDatabaseValue<number>(path) ?? memberCount;
}

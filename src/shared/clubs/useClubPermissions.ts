import { useEffect, useState } from 'react';
import { logger } from '@/core/logger';
import type { ClubRolePermissions, UserClubRole } from '@/model/records';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import { grantedTo } from './permissions';

export interface ClubPermissions {
  readonly isLoading: boolean;
  /** What every role may do. */
  readonly clubRolePermissions: ClubRolePermissions | null;
  readonly userClubRole: UserClubRole | null;
  /** What this rider may do. */
  readonly userPermissions: readonly string[];
}

/** What a rider may do in a club, now and after each change. */
export function useClubPermissions(clubId: string, profileId: string): ClubPermissions {
  const roles = useDatabaseValue<ClubRolePermissions>(databasePath('clubs', 'roles'));
  const role = useDatabaseValue<UserClubRole>(databasePath('clubs', 'user-roles', clubId, profileId));
  return {
    isLoading: roles === undefined || role === undefined,
    clubRolePermissions: roles ?? null,
    userClubRole: role ?? null,
    userPermissions: grantedTo(role, roles),
  };
}

/** What is at a place of the Realtime Database: nothing as long as that is not known, `null` when there is nothing. */
function useDatabaseValue<Value>(path: string | null): Value | null | undefined {
  const [found, setFound] = useState<{ readonly path: string | null; readonly value: Value | null }>();
  useEffect(
    () =>
      realtimeDatabase.listen(
        path,
        {},
        ({ value }) => setFound({ path, value: value as Value | null }),
        (error) => {
          logger.error(error);
          setFound((last) => (last?.path === path ? last : { path, value: null }));
        },
      ),
    [path],
  );
  // What a rider may do in one club says nothing of the next.
  return found?.path === path ? found.value : undefined;
}

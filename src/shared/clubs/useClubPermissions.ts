import { ActionTypes } from '@/model/commands';
import type { ClubRolePermissions, UserClubRole } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';
import { useClubChange } from './clubChanges';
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
  const known = useDatabaseValue<UserClubRole>(databasePath('clubs', 'user-roles', clubId, profileId));
  // Who leaves is out at once. Who joins can't read before the server lets them.
  const role = useClubChange(clubId, profileId) === ActionTypes.LEAVE_CLUB ? null : known;
  return {
    isLoading: roles === undefined || role === undefined,
    clubRolePermissions: roles ?? null,
    userClubRole: role ?? null,
    userPermissions: grantedTo(role, roles),
  };
}

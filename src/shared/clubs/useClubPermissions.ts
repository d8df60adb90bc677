import { ActionTypes } from '@/model/commands';
import type { ClubRolePermissions, UserClubRole } from '@/model/records';
import { databasePath } from '@/platform/realtimeDatabase';
import { useDatabaseValue } from '@/shared/hooks/useDatabaseValue';
import { getPermissions } from './clubPermissions';
import { usePendingClubCommand } from './pendingClubCommands';

interface ClubPermissions {
  readonly isLoading: boolean;
  /** The permissions of every role. */
  readonly clubRolePermissions: ClubRolePermissions | null;
  readonly userClubRole: UserClubRole | null;
  /** The permissions of this rider. */
  readonly userPermissions: readonly string[];
}

/** A rider's permissions in a club, updated live. */
export function useClubPermissions(clubId: string, profileId: string): ClubPermissions {
  const roles = useDatabaseValue<ClubRolePermissions>(databasePath('clubs', 'roles'));
  const storedRole = useDatabaseValue<UserClubRole>(databasePath('clubs', 'user-roles', clubId, profileId));
  // Leaving is optimistic. Joining can't be: the server has to grant access to the club's content first.
  const role = usePendingClubCommand(clubId, profileId) === ActionTypes.LEAVE_CLUB ? null : storedRole;
  return {
    isLoading: roles === undefined || role === undefined,
    clubRolePermissions: roles ?? null,
    userClubRole: role ?? null,
    userPermissions: getPermissions(role, roles),
  };
}

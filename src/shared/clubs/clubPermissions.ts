import { BannedStatus, ClubRoleStatus } from '@/model/community';
import type { ClubRolePermissions, UserClubRole } from '@/model/records';

/** A role outranks a ban, and a ban an invitation. */
export function getUserCurrentRoleStatus(record: UserClubRole | null | undefined): ClubRoleStatus {
  if (record?.role) return parseStatus(record.role);
  if (record?.bannedStatus === BannedStatus.banned) return ClubRoleStatus.banned;
  return parseStatus(record?.inviteStatus);
}

const parseStatus = (name: string | undefined): ClubRoleStatus =>
  Object.values(ClubRoleStatus).find((status) => status === name) ?? ClubRoleStatus.guest;

/** What a role may do: a ban or an invitation allows nothing. */
export const getPermissions = (
  record: UserClubRole | null | undefined,
  roles: ClubRolePermissions | null | undefined,
): readonly string[] =>
  Object.entries((record?.role && roles?.[record.role]) || {}).flatMap(([name, isGranted]) =>
    isGranted ? [name] : [],
  );

/** An empty list of required permissions is refused too. */
export const hasPermission = (required: readonly string[], granted: readonly string[]): boolean =>
  required.length > 0 && required.every((name) => granted.includes(name));

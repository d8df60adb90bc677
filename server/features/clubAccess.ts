import { Permissions, Roles } from '../../src/model/community';
import type { Club, ClubRolePermissions, ClubType, UserClubRole } from '../../src/model/records';
import { asRecord } from '../core/data';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { databasePath } from '../firebase/databaseTree';

const { MEMBER, MODERATOR, OWNER } = Roles;
const EVERYBODY = [MEMBER, MODERATOR, OWNER];
const MANAGERS = [MODERATOR, OWNER];

/** Who may do what in a club. */
const rolesWith: Readonly<Record<Permissions, readonly Roles[]>> = {
  [Permissions.readPost]: EVERYBODY,
  [Permissions.writePost]: EVERYBODY,
  [Permissions.inviteUser]: EVERYBODY,
  // An owner can't leave their club.
  [Permissions.leave]: [MEMBER, MODERATOR],
  [Permissions.removeUserPost]: MANAGERS,
  [Permissions.pinPost]: MANAGERS,
  [Permissions.changeRole]: MANAGERS,
  [Permissions.removeUser]: MANAGERS,
  [Permissions.banUser]: MANAGERS,
  [Permissions.manageJoinRequest]: MANAGERS,
  [Permissions.editClub]: [OWNER],
  [Permissions.changeVisibility]: [OWNER],
  [Permissions.archiveClub]: [OWNER],
  [Permissions.deleteClub]: [OWNER],
  [Permissions.adminDashboard]: [OWNER],
};

const TYPE_NAMES = ['Association', 'Charity', 'Meetup', 'Racing', 'Rally', 'Riding', 'Social'] as const;
export type ClubTypeName = (typeof TYPE_NAMES)[number];

export const clubTypes: readonly ClubType[] = TYPE_NAMES.map((name) => ({ _id: name.toLowerCase(), name }));

/** Stores the data that the application reads before there is any club. Changes of them need `npm start -- --reset`. */
export function prepareClubs({ database }: Services): void {
  const permissionsOf = (role: Roles) =>
    Object.values(Permissions).filter((permission) => rolesWith[permission].includes(role));
  const roles: ClubRolePermissions = Object.fromEntries(
    Object.values(Roles).map((role) => [
      role,
      Object.fromEntries(permissionsOf(role).map((permission) => [permission, true])),
    ]),
  );
  database.set('/clubs/roles', roles);
  database.set('/clubs/types', Object.fromEntries(clubTypes.map(({ _id, name }) => [_id, { name }])));
}

/** The lists under which the application finds clubs and their riders. `visibleClubs.ts` says who may read each. */
export type ClubList =
  | 'directory'
  | 'members'
  | 'member-roles'
  | 'pending'
  | 'invites'
  | 'banned'
  | 'user-roles'
  | 'users'
  | 'user-club-roles';

/** The path of a list's part: for the last two lists the first key is a rider, for all others a club. */
export const clubPath = (list: ClubList, ...keys: readonly string[]): string =>
  databasePath('clubs', list, ...keys);

export function findClub({ database }: Services, id: string): Club | undefined {
  const club = database.get(clubPath('directory', id)) as Omit<Club, '_id'> | null;
  return club ? { ...club, _id: id } : undefined;
}

/** The ids of the clubs of which a rider is a member. */
export const clubsOf = ({ database }: Services, rider: string): ReadonlySet<string> =>
  new Set(Object.keys(asRecord(database.get(clubPath('users', rider)))));

export const membershipOf = ({ database }: Services, club: string, rider: string): UserClubRole =>
  (database.get(clubPath('user-roles', club, rider)) as UserClubRole | null) ?? {};

export function hasPermission(
  services: Services,
  club: string,
  rider: string,
  permission: Permissions,
): boolean {
  const { role } = membershipOf(services, club, rider);
  return role !== undefined && rolesWith[permission].includes(role);
}

/** Returns the club if the rider has this permission in it, and refuses otherwise. */
export function requireClub(services: Services, id: string, rider: string, permission?: Permissions): Club {
  const club = findClub(services, id);
  if (!club) throw new Refusal(404, 'club_not_found', ({ refusals }) => refusals.clubGone);
  if (permission && !hasPermission(services, id, rider, permission))
    throw new Refusal(403, 'not_allowed', ({ refusals }) => refusals.notAllowedInClub);
  return club;
}

/** Like `requireClub`, for commands that change the club: archived clubs are read-only. */
export function requireActiveClub(...request: Parameters<typeof requireClub>): Club {
  const club = requireClub(...request);
  if (club.archived) throw new Refusal(409, 'club_archived', ({ refusals }) => refusals.clubArchived);
  return club;
}

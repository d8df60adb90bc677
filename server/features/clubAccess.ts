import { Permissions, Roles } from '../../src/model/community';
import type { Club, ClubRolePermissions, UserClubRole } from '../../src/model/records';
import { asRecord } from '../core/data';
import { Refusal } from '../core/http';
import type { Services } from '../core/services';
import { databasePath } from '../firebase/databaseTree';

const allow = (...permissions: readonly Permissions[]) =>
  Object.fromEntries(permissions.map((permission) => [permission, true]));

const MEMBER = [Permissions.readPost, Permissions.writePost, Permissions.inviteUser];
const MODERATOR = [
  ...MEMBER,
  Permissions.removeUserPost,
  Permissions.pinPost,
  Permissions.changeRole,
  Permissions.removeUser,
  Permissions.banUser,
  Permissions.manageJoinRequest,
];

/** What each role may do in a club. The application reads it live; nobody can leave a club that is theirs. */
const permissions: ClubRolePermissions = {
  [Roles.MEMBER]: allow(...MEMBER, Permissions.leave),
  [Roles.MODERATOR]: allow(...MODERATOR, Permissions.leave),
  [Roles.OWNER]: allow(
    ...MODERATOR,
    Permissions.editClub,
    Permissions.changeVisibility,
    Permissions.archiveClub,
    Permissions.deleteClub,
    Permissions.adminDashboard,
  ),
};

const TYPES = ['Association', 'Charity', 'Meetup', 'Racing', 'Rally', 'Riding', 'Social'];

/** What the application needs to know before there is any club. */
export function prepareClubs({ database }: Services): void {
  database.set('/clubs/roles', permissions);
  database.set('/clubs/types', Object.fromEntries(TYPES.map((name) => [name.toLowerCase(), { name }])));
}

export function findClub({ database }: Services, id: string): Club | undefined {
  const club = database.get(databasePath('clubs', 'directory', id)) as Omit<Club, '_id'> | null;
  return club ? { ...club, _id: id } : undefined;
}

/** The clubs to which a rider belongs. */
export const clubsOf = ({ database }: Services, rider: string): ReadonlySet<string> =>
  new Set(Object.keys(asRecord(database.get(databasePath('clubs', 'users', rider)))));

export const standingOf = ({ database }: Services, club: string, rider: string): UserClubRole =>
  (database.get(databasePath('clubs', 'user-roles', club, rider)) as UserClubRole | null) ?? {};

export function isAllowed(services: Services, club: string, rider: string, permission: Permissions): boolean {
  const { role } = standingOf(services, club, rider);
  return role !== undefined && permissions[role]?.[permission] === true;
}

type Reads = (services: Services, rider: string, id: string, entry?: string) => boolean;

const whoMay =
  (permission: Permissions): Reads =>
  (services, rider, club) =>
    isAllowed(services, club, rider, permission);

/** A club may keep its members to itself. */
const whoMaySeeMembers: Reads = (services, rider, id) =>
  !findClub(services, id)?.isListPrivate || standingOf(services, id, rider).role !== undefined;

/** Who reads what the database has on one club, or on one rider's clubs. Nobody reads it all at once. */
const readers: Readonly<Record<string, Reads>> = {
  directory: () => true,
  users: () => true,
  'user-roles': (_, rider, _club, entry) => entry === rider,
  'user-club-roles': (_, rider, id) => id === rider,
  members: whoMaySeeMembers,
  'member-roles': whoMaySeeMembers,
  pending: whoMay(Permissions.manageJoinRequest),
  banned: whoMay(Permissions.banUser),
  invites: whoMay(Permissions.inviteUser),
};

export function mayReadClubs(services: Services, rider: string, path: string): boolean {
  const [place, list = '', id, entry] = path.split('/');
  if (place !== 'clubs') return false;
  if (list === 'roles' || list === 'types') return true;
  return (
    id !== undefined && Object.hasOwn(readers, list) && readers[list]?.(services, rider, id, entry) === true
  );
}

/** The club, for a rider who wants to change something in it. An archived club stays as it is. */
export function openClub(services: Services, id: string, rider: string, permission?: Permissions): Club {
  const club = findClub(services, id);
  if (!club) throw new Refusal(404, 'club_not_found', ({ refusals }) => refusals.clubGone);
  if (club.archived) throw new Refusal(409, 'club_archived', ({ refusals }) => refusals.clubArchived);
  if (permission && !isAllowed(services, id, rider, permission))
    throw new Refusal(403, 'not_allowed', ({ refusals }) => refusals.notAllowedInClub);
  return club;
}

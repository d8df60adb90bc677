import { Permissions } from '../../src/model/community';
import type { Services } from '../core/services';
import { type ClubList, findClub, isAllowed, standingOf } from './clubAccess';
import { canSee } from './visibleRiders';

type Reads = (services: Services, rider: string, id: string, entry?: string) => boolean;

const whoMay =
  (permission: Permissions): Reads =>
  (services, rider, club) =>
    isAllowed(services, club, rider, permission);

/** A club may hide its list of members from others. */
const whoMaySeeMembers: Reads = (services, rider, club) =>
  !findClub(services, club)?.isListPrivate || standingOf(services, club, rider).role !== undefined;

/** Who may read which list of one club, or of one rider's clubs. No list can be read as a whole. */
const readers: Readonly<Record<ClubList, Reads>> = {
  directory: () => true,
  users: canSee,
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
  return id !== undefined && isList(list) && readers[list](services, rider, id, entry);
}

const isList = (name: string): name is ClubList => Object.hasOwn(readers, name);

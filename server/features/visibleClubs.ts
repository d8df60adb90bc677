import { Permissions } from '../../src/model/community';
import type { Services } from '../core/services';
import { type ClubList, findClub, hasPermission, membershipOf } from './clubAccess';
import { canSee } from './visibleRiders';

type AccessRule = (services: Services, rider: string, id: string, entry?: string) => boolean;

const withPermission =
  (permission: Permissions): AccessRule =>
  (services, rider, club) =>
    hasPermission(services, club, rider, permission);

/** A club may hide its list of members from others. */
const canSeeMembers: AccessRule = (services, rider, club) =>
  !findClub(services, club)?.isListPrivate || membershipOf(services, club, rider).role !== undefined;

/** Who may read which list of one club, or of one rider's clubs. No list can be read as a whole. */
const accessRules: Readonly<Record<ClubList, AccessRule>> = {
  directory: () => true,
  users: canSee,
  'user-roles': (_, rider, _club, entry) => entry === rider,
  'user-club-roles': (_, rider, id) => id === rider,
  members: canSeeMembers,
  'member-roles': canSeeMembers,
  pending: withPermission(Permissions.manageJoinRequest),
  banned: withPermission(Permissions.banUser),
  invites: withPermission(Permissions.inviteUser),
};

export function canReadClubs(services: Services, rider: string, path: string): boolean {
  const [root, list = '', id, entry] = path.split('/');
  if (root !== 'clubs') return false;
  if (list === 'roles' || list === 'types') return true;
  return id !== undefined && isList(list) && accessRules[list](services, rider, id, entry);
}

const isList = (name: string): name is ClubList => Object.hasOwn(accessRules, name);

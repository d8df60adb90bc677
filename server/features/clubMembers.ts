import { channels } from '../../src/model/channels';
import { BannedStatus, InviteStatus, Roles } from '../../src/model/community';
import { NotificationCategories } from '../../src/model/notifications';
import type { Club, ClubMember, ClubUser, UserClubRole } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { asRecord } from '../core/data';
import type { Data } from '../core/feature';
import type { Services } from '../core/services';
import { latestPictureOf } from './avatars';
import { clubPath, membershipOf } from './clubAccess';
import { type NewNotification, notify } from './notifications';

/** The index of the tab with join requests in the member management. */
export const PENDING_TAB = 2;

/** A rider's copy in clubs and chats. Its picture URL always shows the current picture. */
export const clubUser = (services: Services, rider: string): ClubUser => ({
  userId: rider,
  userName: services.tables.profiles.get(rider)?.username ?? '',
  avatar: latestPictureOf(services, rider),
});

const members = ({ database }: Services, club: string) =>
  (database.get(clubPath('members', club)) ?? {}) as Readonly<Record<string, ClubMember>>;

export const membersOf = (services: Services, club: string): readonly string[] =>
  Object.keys(members(services, club));

/**
 * Replaces a rider's whole membership in a club (`null` for none), and updates each of the lists that the application
 * reads.
 */
export function setMembership(
  services: Services,
  club: string,
  rider: string,
  membership: UserClubRole | null,
): void {
  const joinedAt = members(services, club)[rider]?.joinedAt ?? services.now();
  services.database.update('/', {
    ...entriesFor(club, clubUser(services, rider), membership, joinedAt),
    // A member's copy is updated below. Removing it first would make the club vanish for a moment.
    ...(!membership?.role && { [clubPath('users', rider, club)]: null }),
  });
  changeClub(services, club, { memberCount: membersOf(services, club).length });
}

/** What the lists of a club hold about a rider. `null` means no entry. */
export function entriesFor(
  club: string,
  user: ClubUser,
  membership: UserClubRole | null,
  joinedAt: number,
): Readonly<Record<string, ClubMember | ClubUser | UserClubRole | null>> {
  const { role, bannedStatus, inviteStatus, invitedBy } = membership ?? {};
  const { userId: rider } = user;
  return {
    [clubPath('user-roles', club, rider)]: membership,
    [clubPath('user-club-roles', rider, club)]: membership,
    [clubPath('members', club, rider)]: role ? { ...user, joinedAt } : null,
    [clubPath('member-roles', club, 'moderator', rider)]: role === Roles.MODERATOR ? user : null,
    [clubPath('pending', club, rider)]: inviteStatus === InviteStatus.requestedJoin ? user : null,
    [clubPath('invites', club, rider)]: invitedBy ? user : null,
    [clubPath('banned', club, rider)]: bannedStatus === BannedStatus.banned ? user : null,
  };
}

/** The rider's membership in each club: member, invited, pending or banned. */
export function membershipsOf({ database }: Services, rider: string): [club: string, UserClubRole][] {
  const memberships = database.get(clubPath('user-club-roles', rider));
  return Object.entries((memberships ?? {}) as Readonly<Record<string, UserClubRole>>);
}

/** Changes a club, and the copies of it in its members' lists of clubs. */
export function changeClub(services: Services, id: string, changes: Data): void {
  const { database } = services;
  database.update(clubPath('directory', id), changes);
  const club = database.get(clubPath('directory', id));
  // The most recently joined club comes first.
  for (const [member, { joinedAt }] of Object.entries(members(services, id)))
    database.set(clubPath('users', member, id), {
      ...asRecord(club),
      _id: id,
      sortPriority: joinedAt,
    });
}

/** Removes a rider from all clubs. A club that they own passes to a moderator, or to the longest-standing member. */
export function leaveClubs(services: Services, rider: string): void {
  for (const [club, { role }] of membershipsOf(services, rider)) {
    setMembership(services, club, rider, null);
    if (role !== Roles.OWNER) continue;
    const candidates = Object.values(members(services, club)).sort((a, b) => a.joinedAt - b.joinedAt);
    const isModerator = ({ userId }: ClubMember) =>
      membershipOf(services, club, userId).role === Roles.MODERATOR;
    const newOwner = candidates.find(isModerator) ?? candidates[0];
    if (newOwner) setMembership(services, club, newOwner.userId, { role: Roles.OWNER });
    changeClub(
      services,
      club,
      newOwner ? { owner: clubUser(services, newOwner.userId) } : { archived: true },
    );
  }
}

/** Notifies riders about a club. A tap on the notification opens the club. */
export function notifyClub(
  services: Services,
  club: Club,
  riders: readonly string[],
  notification: Pick<NewNotification, 'key' | 'author'> & Partial<NewNotification>,
): void {
  for (const to of riders) {
    notify(services, {
      to,
      category: NotificationCategories.club,
      route: SignedInRoutes.Club,
      params: { clubId: club._id },
      channels: [channels.club.admin(club._id)],
      ...notification,
      data: { club: club.name, ...notification.data },
    });
  }
}

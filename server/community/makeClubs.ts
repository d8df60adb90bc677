/*
 * Builds club records from the drafts and writes them, together with the membership entries, in
 * one update at the database root. For each club, makeClubs gets the shared record from
 * clubRecord, then walks through six groups of riders, from owner to banned, and merges in the
 * entries of each rider. membersOf answers who belongs to a club straight from the drafts, without
 * the database.
 */
import { BannedStatus, InviteStatus, Roles, ShareableSettings } from '../../src/model/community';
import type { Club, UserClubRole } from '../../src/model/records';
import type { Services } from '../core/services';
import { clubPath, clubTypes } from '../features/clubAccess';
import { clubUser, entriesFor } from '../features/clubMembers';
import { stylesOfClub } from '../features/ridingStyles';
import type { Random } from '../pictures/random';
import { DAY } from './clock';
import { type ClubDraft, type ClubKey, clubs } from './content/clubs';
import { type RiderKey, riders } from './content/riders';
import { clubId, idOf, riderId } from './ids';
import { locationOf } from './locations';
import { pictureUrl } from './pictures';

export const clubKeys = Object.keys(clubs) as ClubKey[];

/**
 * Pending, invited and banned riders don't count as members here. As it reads only the drafts, it
 * can be called before makeClubs has run.
 */
export function membersOf(club: ClubKey): ReadonlySet<RiderKey> {
  const { owner, moderators = [], members }: ClubDraft = clubs[club];
  return new Set([owner, ...moderators, ...members]);
}

/** Creates the clubs in the realtime database, with each of the lists that the application reads. */
export function makeClubs(services: Services, today: number, random: Random): void {
  const records: Record<string, unknown> = {};
  for (const key of clubKeys) {
    const id = clubId(key);
    const {
      owner,
      moderators = [],
      members,
      pending = [],
      invited = [],
      banned = [],
    }: ClubDraft = clubs[key];
    // The 1 stands for the owner: two moderators and five members give 8.
    const club = clubRecord(services, key, moderators.length + members.length + 1, today);
    records[clubPath('directory', id)] = club;

    const memberships: readonly (readonly [UserClubRole, readonly RiderKey[]])[] = [
      [{ role: Roles.OWNER }, [owner]],
      [{ role: Roles.MODERATOR }, moderators],
      [{ role: Roles.MEMBER }, members],
      [{ inviteStatus: InviteStatus.requestedJoin }, pending],
      [{ inviteStatus: InviteStatus.invited, invitedBy: riderId(owner) }, invited],
      [{ bannedStatus: BannedStatus.banned }, banned],
    ];
    for (const [membership, keys] of memberships) {
      for (const rider of keys) {
        const user = clubUser(services, riderId(rider));
        // A rider who joined the community 100 days ago enters the club between 95 and 5 days ago,
        // so never before having an account. Riders without a role get 0 and take no draw from
        // random.
        const joinedAt = membership.role
          ? today - Math.round(random.between(0.05, 0.95) * riders[rider].joined * DAY)
          : 0;
        Object.assign(records, entriesFor(id, user, membership, joinedAt));
        // Only riders with a role get their own copy of the club, sorted by the time they joined.
        // A field added in clubRecord therefore ends up in the directory and in each of these
        // copies.
        if (membership.role)
          records[clubPath('users', user.userId, id)] = { ...club, _id: id, sortPriority: joinedAt };
      }
    }
  }
  services.database.update('/', records);
}

function clubRecord(services: Services, key: ClubKey, memberCount: number, today: number): Omit<Club, '_id'> {
  const {
    name,
    type,
    town,
    owner,
    description,
    rules = '',
    styles,
    isPrivate = false,
    showsMembers = !isPrivate,
    archived = false,
  }: ClubDraft = clubs[key];
  // showsMembers defaults to the opposite of isPrivate, so a private club hides its member list
  // unless its draft says otherwise, and a public club may hide its list too. A type that isn't in
  // clubTypes gives an empty groupType.
  return {
    name,
    description,
    rules,
    location: locationOf(town),
    isPrivate,
    isListPrivate: !showsMembers,
    isPostDuplicationDisabled: isPrivate,
    shareable: [ShareableSettings.ResourceOwner, ShareableSettings.ResourceModerators],
    groupType: clubTypes.find(({ name: known }) => known === type) ?? {},
    ridingStyles: stylesOfClub(styles),
    clubBanner: pictureUrl(services.origin, 'club', idOf('banner', key)),
    owner: clubUser(services, riderId(owner)),
    memberCount,
    archived,
    ...(archived && { archivedAt: today - 40 * DAY }),
  };
}

/*
 * Carries out riders' commands on clubs and their memberships. A handler first loads the club
 * through `requireClub` or `requireActiveClub`, which throw a refusal if it is missing, archived
 * or closed to the rider, so nothing is written before these checks pass. A membership is one
 * record per club and rider, and `setMembership` replaces it whole: what a new record leaves out,
 * such as a role or an inviter, is lost. Fields of the club itself go through `changeClub`, which
 * also renews the members' copies. Notifications follow once the change is stored.
 */
import { channels } from '../../src/model/channels';
import { ActionTypes } from '../../src/model/commands';
import { BannedStatus, InviteStatus, Permissions, Roles, ShareableSettings } from '../../src/model/community';
import type { Club, EditableClub } from '../../src/model/records';
import { SignedInRoutes } from '../../src/model/routes';
import { asList, asRecord, asText, type Complete } from '../core/data';
import type { Command, Data, Feature } from '../core/feature';
import { Refusal } from '../core/http';
import { asLimitedText } from '../core/limitedText';
import type { Services } from '../core/services';
import {
  clubPath,
  clubTypes,
  findClub,
  hasPermission,
  membershipOf,
  requireActiveClub,
  requireClub,
} from './clubAccess';
import { changeClub, clubUser, membersOf, notifyClub, PENDING_TAB, setMembership } from './clubMembers';
import { readShareable } from './postContent';
import { readLocation } from './readLocation';
import { stylesOfClub } from './ridingStyles';
import { checkCanSee } from './visibleRiders';

/** Clubs live in the realtime database, where the application reads them. */
export const clubs: Feature = {
  commands: {
    [ActionTypes.SAVE_CLUB]: (data, { id, rider, services }) => {
      // The phone chooses the id, and `set` below would replace the entry of an existing club.
      if (findClub(services, id)) throw new Refusal(409, 'id_taken');
      services.database.set(clubPath('directory', id), {
        ...readForm(data, [ShareableSettings.ResourceOwner, ShareableSettings.ResourceModerators]),
        owner: clubUser(services, rider),
        archived: false,
      } satisfies Omit<Club, '_id' | 'memberCount'>);
      // Has to come after the club is stored: this adds the member count, here 1, to that entry
      // and copies the result to the owner's list of clubs.
      setMembership(services, id, rider, { role: Roles.OWNER });
    },

    // Lays the phone's data over the stored club before reading the form. Without the stored
    // values, an edit that leaves out `isPrivate` would make the club public, and one without a
    // name would be refused.
    [ActionTypes.UPDATE_CLUB]: (data, { rider, services }) => {
      const club = requireActiveClub(services, asText(data._id), rider, Permissions.editClub);
      // A phone may send an outdated or partial copy of the club: only the fields of the form are taken from it.
      changeClub(services, club._id, {
        ...readForm({ ...club, ...data }, club.shareable),
        ...readBanner(services, club._id, data.clubBanner),
      });
      // Read again, so that the privacy setting and the name in the notifications are the new
      // ones. The permission was checked above.
      const changed = requireActiveClub(services, club._id, rider);
      if (changed.isPrivate) return;
      // Pending join requests are accepted when a club becomes public.
      const pendingRiders = asRecord(services.database.get(clubPath('pending', club._id)));
      // The ids are collected before the loop, as `accept` takes each rider off the pending list.
      // This runs after any edit that leaves the club public, and does nothing if nobody is
      // waiting.
      for (const user of Object.keys(pendingRiders)) accept(services, changed, user, rider);
    },

    [ActionTypes.ARCHIVE_CLUB]: (data, command) => archive(data, command, true),
    [ActionTypes.UNARCHIVE_CLUB]: (data, command) => archive(data, command, false),

    // Ends in one of three ways: a refusal for banned riders, a request to the managers, or
    // immediate membership. Riders who already belong to the club, or whose request is still open,
    // get a success without a second notification.
    [ActionTypes.JOIN_CLUB]: ({ clubId }, { rider, services }) => {
      const club = requireActiveClub(services, asText(clubId), rider);
      const { role, bannedStatus, inviteStatus, invitedBy } = membershipOf(services, club._id, rider);
      if (bannedStatus === BannedStatus.banned)
        throw new Refusal(403, 'banned', ({ refusals }) => refusals.bannedFromClub);
      if (role) return;
      // The inviter's role counts as it is now, not as it was when inviting. If a moderator
      // invites a rider and is then demoted, joining results in a request.
      if (club.isPrivate && !canAdmit(services, club._id, invitedBy)) {
        if (inviteStatus === InviteStatus.requestedJoin) return;
        // Keeps the inviter, so the rider stays on the list of invitations while the request is
        // pending. An earlier refusal doesn't prevent a new request.
        setMembership(services, club._id, rider, { inviteStatus: InviteStatus.requestedJoin, invitedBy });
        const managers = membersOf(services, club._id).filter((member) =>
          hasPermission(services, club._id, member, Permissions.manageJoinRequest),
        );
        // These values replace the defaults of `notifyClub`, so a tap opens the requests in the
        // member management instead of the club.
        notifyClub(services, club, managers, {
          author: rider,
          key: 'clubs.joinRequest',
          route: SignedInRoutes.ClubManageMembers,
          params: { clubId: club._id, tabKey: PENDING_TAB },
          channels: [channels.club.membership(club._id)],
        });
      } else {
        admit(services, club, rider);
      }
    },

    // The permission requires a role. A banned rider therefore can't erase the ban by leaving,
    // which would remove the whole record. Members can also leave an archived club.
    [ActionTypes.LEAVE_CLUB]: ({ clubId }, { rider, services }) => {
      const { _id } = requireClub(services, asText(clubId), rider, Permissions.leave);
      setMembership(services, _id, rider, null);
    },

    [ActionTypes.PROMOTE_CLUB_MEMBER]: (data, command) => {
      const { services, club, user } = checkMembershipChange(data, command, Permissions.changeRole);
      // A repeated promotion changes nothing and must not notify the rider again.
      if (!changeRole(services, club._id, user, Roles.MODERATOR)) return;
      notifyClub(services, club, [user], { author: command.rider, key: 'clubs.promoted' });
    },

    [ActionTypes.DEMOTE_CLUB_MEMBER]: (data, command) => {
      const { services, club, user } = checkMembershipChange(data, command, Permissions.changeRole);
      changeRole(services, club._id, user, Roles.MEMBER);
    },

    [ActionTypes.BAN_CLUB_MEMBER]: (data, command) => {
      const { services, club, user } = checkMembershipChange(data, command, Permissions.banUser);
      // The record has no role, so a member also drops out of the member lists and the count.
      // Riders who never joined can be banned as well.
      setMembership(services, club._id, user, { bannedStatus: BannedStatus.banned });
    },

    [ActionTypes.UNBAN_CLUB_MEMBER]: (data, command) => {
      const { services, club, user } = checkMembershipChange(data, command, Permissions.banUser);
      // Without this check, unbanning a current member would replace their role and so remove them
      // from the club.
      if (membershipOf(services, club._id, user).bannedStatus === BannedStatus.banned)
        setMembership(services, club._id, user, { bannedStatus: BannedStatus.unbanned });
    },

    [ActionTypes.INVITE_TO_CLUB]: (data, command) => {
      const { services, club, user } = checkMembershipChange(data, command, Permissions.inviteUser);
      checkCanSee(services, command.rider, user);
      const { role, bannedStatus, inviteStatus } = membershipOf(services, club._id, user);
      if (bannedStatus === BannedStatus.banned)
        throw new Refusal(409, 'banned', ({ refusals }) => refusals.riderBannedFromClub);
      // Neither members nor riders with an open invitation are notified again, and the first
      // inviter stays on record.
      if (role || inviteStatus === InviteStatus.invited) return;
      if (inviteStatus === InviteStatus.requestedJoin) {
        // A rider who has asked to join is accepted at once if the inviting member may do so. Otherwise the request
        // notes who supports it.
        if (canAdmit(services, club._id, command.rider)) accept(services, club, user, command.rider);
        else setMembership(services, club._id, user, { inviteStatus, invitedBy: command.rider });
        return;
      }
      // Reached by riders without a record and by those who were declined or unbanned. The
      // invitation replaces that older state.
      setMembership(services, club._id, user, {
        inviteStatus: InviteStatus.invited,
        invitedBy: command.rider,
      });
      notifyClub(services, club, [user], {
        author: command.rider,
        key: 'clubs.invite',
        channels: [channels.clubinvites()],
      });
    },

    [ActionTypes.APPROVE_CLUB_INVITE]: (data, command) => {
      const { services, club, user } = checkMembershipChange(data, command, Permissions.manageJoinRequest);
      const { role, inviteStatus } = membershipOf(services, club._id, user);
      // Another manager may have accepted the rider already. The outcome is the one wanted, so
      // this counts as a success, whereas a declined or missing request below is a conflict.
      if (role) return;
      if (inviteStatus !== InviteStatus.requestedJoin) throw alreadyAnswered();
      accept(services, club, user, command.rider);
    },

    [ActionTypes.DECLINE_CLUB_INVITE]: (data, command) => {
      const isBanned = data.isBanned === true;
      // Declining can include a ban, which then needs the permission to ban instead.
      const permission = isBanned ? Permissions.banUser : Permissions.manageJoinRequest;
      const { services, club, user } = checkMembershipChange(data, command, permission);
      const { role, inviteStatus } = membershipOf(services, club._id, user);
      if (role) throw alreadyAnswered();
      // Nothing is open: the request may have been declined before, or the rider banned or merely
      // invited. Writing here would overwrite that state, for example turn a ban into a plain
      // refusal.
      if (inviteStatus !== InviteStatus.requestedJoin) return;
      setMembership(
        services,
        club._id,
        user,
        isBanned ? { bannedStatus: BannedStatus.banned } : { inviteStatus: InviteStatus.declined },
      );
    },
  },
};

/** Reads the fields of the club form. `shareable` applies when the rider has chosen nobody. */
function readForm(data: Data, shareable: Club['shareable']): Complete<EditableClub> {
  // Trimmed before the check, so a name of spaces alone is refused too.
  const name = asLimitedText(data.name, 'line').trim();
  if (!name) throw new Refusal(422, 'name_missing', ({ refusals }) => refusals.clubNameMissing);
  // Just the id is taken from the phone, and the name comes from the server's list: `rally` gives
  // `{ _id: 'rally', name: 'Rally' }`. An unknown id gives an empty type.
  const type = asRecord(data.groupType)._id;
  const chosen = readShareable(data.shareable);
  return {
    name,
    description: asLimitedText(data.description),
    rules: asLimitedText(data.rules),
    isPrivate: data.isPrivate === true,
    isListPrivate: data.isListPrivate === true,
    isPostDuplicationDisabled: data.isPostDuplicationDisabled === true,
    location: readLocation(data.location) ?? {},
    groupType: clubTypes.find(({ _id }) => _id === type) ?? {},
    ridingStyles: stylesOfClub(asList(data.ridingStyles).map((style) => asRecord(style)._id)),
    shareable: chosen.length > 0 ? chosen : shareable,
  };
}

/**
 * The banner has to be a file uploaded for this club. Its host is ignored: a phone may know the server by another
 * name.
 */
function readBanner({ origin }: Services, club: string, url: unknown): Data {
  const key = asText(url).split('/').slice(-3).join('/');
  return key.startsWith(`clubs/${club}/`) ? { clubBanner: `${origin}/api/v1/images/${key}` } : {};
}

/** Whether this rider's invitation is enough to join a private club, without a further approval. */
const canAdmit = (services: Services, club: string, rider: string | undefined): boolean =>
  rider !== undefined && hasPermission(services, club, rider, Permissions.manageJoinRequest);

/**
 * Uses `requireClub`, since `requireActiveClub` would refuse every attempt to unarchive.
 * Unarchiving also clears the time of archiving.
 */
function archive(data: Data, { rider, services }: Command, archived: boolean): void {
  const { _id } = requireClub(services, asText(data._id), rider, Permissions.archiveClub);
  changeClub(services, _id, { archived, archivedAt: archived ? services.now() : null });
}

function admit(services: Services, club: Club, rider: string): void {
  // Taken before the rider joins, so that they aren't notified of their own arrival.
  const members = membersOf(services, club._id);
  setMembership(services, club._id, rider, { role: Roles.MEMBER });
  notifyClub(services, club, members, {
    author: rider,
    key: 'clubs.join',
    channels: [channels.club.membership(club._id)],
  });
}

/** Accepts a join request, and notifies the rider. */
function accept(services: Services, club: Club, rider: string, by: string): void {
  // The other members hear of the new rider first, then the rider hears of the acceptance.
  admit(services, club, rider);
  notifyClub(services, club, [rider], { author: by, key: 'clubs.accepted' });
}

/** Checks a command that changes another rider's membership, and returns the club and that rider. */
function checkMembershipChange(data: Data, { rider, services }: Command, permission: Permissions) {
  // Phones name the club in either of two ways, and `clubId` wins if both are present.
  const clubId = asText(data.clubId) || asText(asRecord(data.club)._id);
  const club = requireActiveClub(services, clubId, rider, permission);
  const user = asText(asRecord(data.user).userId);
  if (!services.tables.profiles.has(user)) throw new Refusal(404, 'profile_not_found');
  // No command that passes through here can touch the owner's record, whoever sends it. The
  // sender's permission has been checked by then, so others get the general refusal first.
  if (membershipOf(services, clubId, user).role === Roles.OWNER)
    throw new Refusal(403, 'owner', ({ refusals }) => refusals.clubOwner);
  return { services, club, user };
}

/** Returns whether the role has changed. */
function changeRole(services: Services, club: string, rider: string, role: Roles): boolean {
  const old = membershipOf(services, club, rider).role;
  // Pending, invited and banned riders have a record but no role. Without this refusal, a
  // promotion would bring them into the club past the request or the ban.
  if (!old) throw new Refusal(409, 'not_a_member', ({ refusals }) => refusals.notInClub);
  if (old !== role) setMembership(services, club, rider, { role });
  return old !== role;
}

/** Another moderator has already answered the request differently. */
const alreadyAnswered = () => new Refusal(409, 'answered', ({ refusals }) => refusals.joinRequestAnswered);

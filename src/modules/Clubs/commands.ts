import { type ActionResult, createAction, pushApiAction } from '@/api/actions';
import { isFinalRefusal } from '@/api/command';
import { correctOlderReads, withFields } from '@/api/ownWrites';
import { Analytics, Prefixes } from '@/core/analytics';
import { ActionTypes } from '@/model/commands';
import type { Club, ClubUser, EditableClub, Profile } from '@/model/records';
import { sendClubCommand } from '@/shared/clubs/pendingClubCommands';
import { getUserAvatarUrl } from '@/shared/profile/avatarUrls';
import { createForm } from './form/clubForm';

/** The record that clubs keep of a rider. */
export const clubUserOf = (
  rider: Pick<Profile, '_id' | 'username'> & { readonly avatarUrl?: string },
): ClubUser => ({ userId: rider._id, userName: rider.username, avatar: getUserAvatarUrl(rider) });

const events = Analytics.logEvent(Prefixes.CLUB);

/** Creates a club and returns its id in the result. A retry needs the same `id`: the first may have created the club. */
export function saveClub(owner: ClubUser, form: EditableClub, id?: string): Promise<ActionResult> {
  events.save().sendWithParameters(toEventParameters(owner, form));
  const data = { owner, archived: false, ...form };
  return pushApiAction({ type: ActionTypes.SAVE_CLUB, data }, undefined, id);
}

type ClubRecord = Partial<Club> & EditableClub;

/** What was sent last of each club, by its id: a new banner is saved long after the form. */
const latestRecords = new Map<string | undefined, ClubRecord | undefined>();

export async function updateClub(user: ClubUser, club: ClubRecord): Promise<ActionResult> {
  const previous = latestRecords.get(club._id);
  latestRecords.set(club._id, club);
  events.update().sendWithParameters(toEventParameters(user, club));
  const result = await createAction(ActionTypes.UPDATE_CLUB, withoutEmptyOwner(club)).catch((error) => {
    // A banner that is saved later must not bring along what the server has refused.
    if (isFinalRefusal(error) && latestRecords.get(club._id) === club) latestRecords.set(club._id, previous);
    throw error;
  });
  const { clubBanner } = club;
  const saved = { ...createForm(club), ...(clubBanner && { clubBanner }) };
  // The next edit sends the whole record: begun before the database shows this one, it would undo it.
  void correctOlderReads(club._id ?? '', (received) => withFields(received, saved));
  return result;
}

/** Saves a banner whose upload has taken a while: the rider may have edited the `club` since then. */
export const updateBanner = (user: ClubUser, club: ClubRecord, clubBanner: string): Promise<ActionResult> =>
  updateClub(user, { ...club, ...latestRecords.get(club._id), clubBanner });

/** `withClubProfile` adds an empty owner to clubs whose owner's account is gone. The server must not receive it. */
const withoutEmptyOwner = <Fields extends Partial<Club>>({ owner, ...club }: Fields) =>
  owner?.userId ? { owner, ...club } : club;

/** Makes the rider a member of a public club, or asks to join a private one. */
export function joinClub(user: ClubUser, clubId: string, name: string): Promise<void> {
  events.join().sendWithParameters({ userId: user.userId, clubId, name });
  return sendClubCommand({ type: ActionTypes.JOIN_CLUB, data: { user, clubId } });
}

export function leaveClub(user: ClubUser, clubId: string, name: string): Promise<void> {
  events.leave().sendWithParameters({ userId: user.userId, clubId, name });
  return sendClubCommand({ type: ActionTypes.LEAVE_CLUB, data: { user, clubId } });
}

/** Makes a member a moderator. */
export function promoteMember(user: ClubUser, clubId: string): Promise<void> {
  events.promoteMember().sendWithParameters({ userId: user.userId, clubId });
  return sendClubCommand({ type: ActionTypes.PROMOTE_CLUB_MEMBER, data: { user, clubId } });
}

export function demoteMember(user: ClubUser, clubId: string): Promise<void> {
  events.demoteMember().sendWithParameters({ userId: user.userId, clubId });
  return sendClubCommand({ type: ActionTypes.DEMOTE_CLUB_MEMBER, data: { user, clubId } });
}

export function banMember(user: ClubUser, clubId: string): Promise<void> {
  events.banMember().sendWithParameters({ userId: user.userId, clubId });
  return sendClubCommand({ type: ActionTypes.BAN_CLUB_MEMBER, data: { user, clubId } });
}

export function unbanMember(user: ClubUser, clubId: string): Promise<void> {
  events.unBanMember().sendWithParameters({ userId: user.userId, clubId });
  return sendClubCommand({ type: ActionTypes.UNBAN_CLUB_MEMBER, data: { user, clubId } });
}

export function inviteToClub(user: ClubUser, club: Club, initiator: ClubUser): Promise<void> {
  events.inviteToClub().sendWithParameters({
    userId: user.userId,
    inviterId: initiator.userId,
    clubId: club._id,
    name: club.name,
  });
  return sendClubCommand({
    type: ActionTypes.INVITE_TO_CLUB,
    data: { club: withoutEmptyOwner(club), user, initiator },
  });
}

/** Accepts a rider's request to join. */
export function approveInvite(user: ClubUser, club: Club, initiator: ClubUser): Promise<void> {
  events.approveInvite().sendWithParameters({
    userId: user.userId,
    approverId: initiator.userId,
    clubId: club._id,
  });
  return sendClubCommand({
    type: ActionTypes.APPROVE_CLUB_INVITE,
    data: { club: withoutEmptyOwner(club), user, initiator },
  });
}

/** Declines a rider's request to join. `isBanned` also bans them from the club. */
export function declineInvite(
  user: ClubUser,
  club: Club,
  initiator: ClubUser,
  isBanned: boolean,
): Promise<void> {
  events.declineInvite().sendWithParameters({
    userId: user.userId,
    declinerId: initiator.userId,
    clubId: club._id,
    isBanned,
  });
  return sendClubCommand({
    type: ActionTypes.DECLINE_CLUB_INVITE,
    data: { club: withoutEmptyOwner(club), user, isBanned, initiator },
  });
}

/** Nobody can write in an archived club. */
export function archive(club: Club, userId: string): Promise<void> {
  events.archive().sendWithParameters({ userId, clubId: club._id, name: club.name });
  return sendClubCommand({ type: ActionTypes.ARCHIVE_CLUB, data: withoutEmptyOwner(club) });
}

export function unarchive(club: Club, userId: string): Promise<void> {
  events.unarchive().sendWithParameters({ userId, clubId: club._id, name: club.name });
  return sendClubCommand({ type: ActionTypes.UNARCHIVE_CLUB, data: withoutEmptyOwner(club) });
}

const toEventParameters = (
  { userId }: ClubUser,
  { name, description, isPrivate, clubBanner, groupType, location }: EditableClub & Partial<Club>,
) => ({ userId, name, description, isPrivate, clubBanner, groupType, location: location.humanized });

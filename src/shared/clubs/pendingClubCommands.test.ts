/** @localServices */
import { retryLimit } from '@/api/retries';
import { ActionTypes } from '@/model/commands';
import type { UserClubRole } from '@/model/records';
import { signInWithCustomToken } from '@/platform/authentication';
import { databasePath, realtimeDatabase } from '@/platform/realtimeDatabase';
import type { Phone } from '../../../server/testServices';
import { actAs } from '../../../test/actAs';
import { localServices, receivedCommands, stageFault } from '../../../test/localServices';
import { pause, until } from '../../../test/until';
import { type ClubCommand, sendClubCommand } from './pendingClubCommands';

const { database } = localServices.services;
let ada: Phone;
let bert: Phone;
/**
 * Gives each prepared club an id of its own (club1, club2 and so on), so one test's roles never
 * show up in another's.
 */
let count = 0;

// The app's own database connection is signed in as ada, so the subscriptions behind
// `sendClubCommand` read with her rights. Bert acts only through his own phone.
beforeAll(async () => {
  ada = await actAs('ada');
  await signInWithCustomToken(ada.session.firebaseToken ?? '');
  bert = await localServices.signUp('bert');
  // The sign-in reaches the database with a delay.
  await ada.command(ActionTypes.SAVE_CLUB, { name: 'First' }, 'first');
  await until(() => realtimeDatabase.readOnce(databasePath('clubs', 'user-roles', 'first', ada.id)));
});

/**
 * `prepare` compares this object by identity: an equal copy would create a club that is not
 * private.
 */
const requested = { inviteStatus: 'requestedJoin' } as UserClubRole;
const member = { role: 'member' } as UserClubRole;

/** Creates a club with the guest in this role, and returns the data of the command. */
async function prepare(type: ClubCommand, role: UserClubRole | null) {
  const clubId = `club${++count}`;
  // Joining and leaving concern the sender, so ada has to be the guest in bert's club. For the
  // other commands she owns the club and bert is the one acted upon.
  const isOwn = type === ActionTypes.JOIN_CLUB || type === ActionTypes.LEAVE_CLUB;
  const [owner, guest] = isOwn ? [bert, ada] : [ada, bert];
  await owner.command(ActionTypes.SAVE_CLUB, { name: 'Slow Riders', isPrivate: role === requested }, clubId);
  const join = () => guest.command(ActionTypes.JOIN_CLUB, { clubId });
  if (role) await join();
  const user = { userId: guest.id };
  const isArchive = type === ActionTypes.ARCHIVE_CLUB || type === ActionTypes.UNARCHIVE_CLUB;
  // Archiving names the club by `_id` alone and has no user, so its pending command has an
  // undefined `userId`. The other commands carry `clubId`, which is read first.
  const data = isArchive
    ? { _id: clubId }
    : { clubId, user, ...(!isOwn && { club: { _id: clubId }, initiator: { userId: ada.id } }) };
  return { owner, data, clubId, guest };
}

test.each<[ClubCommand, UserClubRole | null]>([
  [ActionTypes.JOIN_CLUB, null],
  [ActionTypes.LEAVE_CLUB, member],
  [ActionTypes.INVITE_TO_CLUB, null],
  [ActionTypes.APPROVE_CLUB_INVITE, requested],
  [ActionTypes.DECLINE_CLUB_INVITE, requested],
  [ActionTypes.PROMOTE_CLUB_MEMBER, member],
  [ActionTypes.BAN_CLUB_MEMBER, member],
  [ActionTypes.ARCHIVE_CLUB, null],
])('%s is done as soon as the database shows it, even if all responses are lost', async (type, role) => {
  const { data } = await prepare(type, role);
  // The count is high so that repeated tries lose their responses too, which leaves the database
  // as the only sign of success.
  await stageFault(type, { drop: 'response', times: 100 });
  await sendClubCommand({ type, data });
  // Most of the 100 faults may be left over and would otherwise affect later commands of this
  // type.
  await localServices.request('DELETE ../local/faults');
});

test('a refused command fails only if the database does not show the change already', async () => {
  const { data, clubId } = await prepare(ActionTypes.PROMOTE_CLUB_MEMBER, member);
  const promote = () => sendClubCommand({ type: ActionTypes.PROMOTE_CLUB_MEMBER, data });
  await stageFault(ActionTypes.PROMOTE_CLUB_MEMBER, { status: 409, times: 2 });
  // Nobody has promoted bert yet, so no moderator entry appears within the 500 ms after the
  // refusal and the error is passed on.
  await expect(promote()).rejects.toThrow();
  // This promotion bypasses `sendClubCommand`. The next call's subscription then finds the
  // moderator entry and resolves, even if the server refuses.
  await ada.command(ActionTypes.PROMOTE_CLUB_MEMBER, data);
  await promote();
  expect(database.get(`/clubs/user-roles/${clubId}/${bert.id}`)).toEqual({ role: 'moderator' });
});

test('what was undone can be done again, even if the response to the first command was lost', async () => {
  const { data, clubId } = await prepare(ActionTypes.PROMOTE_CLUB_MEMBER, member);
  const change = (type: ClubCommand) => sendClubCommand({ type, data });
  await stageFault(ActionTypes.PROMOTE_CLUB_MEMBER, { drop: 'response', times: 100 });
  jest.replaceProperty(retryLimit, 'ms', 0);
  // Resolves through the database while the sending itself still goes on in the background, hence
  // the wait below.
  await change(ActionTypes.PROMOTE_CLUB_MEMBER);
  // The command gives up after its second try.
  const isSent = ({ data: sent }: { data: unknown }) => (sent as { clubId: string }).clubId === clubId;
  // Filtering by club matters because other tests send promotions too.
  await until(
    async () => (await receivedCommands(ActionTypes.PROMOTE_CLUB_MEMBER)).filter(isSent).length > 1,
  );
  await pause();
  await localServices.request('DELETE ../local/faults');
  await change(ActionTypes.DEMOTE_CLUB_MEMBER);
  await change(ActionTypes.PROMOTE_CLUB_MEMBER);
  // Were the second promotion taken for a repeat of the first, bert would lack the moderator role
  // here.
  expect(database.get(`/clubs/user-roles/${clubId}/${bert.id}`)).toEqual({ role: 'moderator' });
});

/** @localServices */
import { ShareableSettings } from '@/model/community';
import type { Club, EditableClub } from '@/model/records';
import { usageAnalytics } from '@/platform/usageAnalytics';
import { switchRider } from '../../../test/actAs';
import { localServices } from '../../../test/localServices';
import * as commands from './commands';

/**
 * `isPrivate` matters to the steps below: it makes a plain `join` a request instead of a
 * membership.
 */
const form: EditableClub = {
  name: 'Night Owls',
  description: '',
  rules: '',
  location: { humanized: 'Belvento', remoteResource: {} },
  isPrivate: true,
  isListPrivate: false,
  isPostDuplicationDisabled: false,
  shareable: [ShareableSettings.ResourceOwner],
  groupType: {},
  ridingStyles: [],
};
/**
 * Reads the test server's database directly, so the outcomes do not depend on what the app has
 * cached.
 */
const read = (path: string) => localServices.services.database.get(`/clubs/${path}`);

test('each command changes the club as its name says, and is logged', async () => {
  const [ada, bo] = [await localServices.signUp('ada'), await localServices.signUp('bo')];
  const [owner, rider] = [ada, bo].map(({ id }) => commands.clubUserOf({ _id: id, username: 'A rider' }));
  // Values destructured from a mapped array may be undefined to the type checker, and this check
  // narrows both.
  if (!owner || !rider) throw new Error('Both riders are needed');
  const logEvent = jest.spyOn(usageAnalytics, 'logEvent');

  // Commands are sent as the rider switched to last, so Ada has to be current before the club is
  // saved.
  switchRider(ada);
  const { id } = await commands.saveClub(owner, form);
  const record = () => read(`directory/${id}`) as Omit<Club, '_id'>;
  expect(record()).toMatchObject({ name: 'Night Owls', owner: { userId: ada.id }, memberCount: 1 });
  // A snapshot with the id, which the stored record lacks. It keeps the name `Night Owls` even
  // after the update below.
  const club = { ...record(), _id: id };

  const userClubRole = () => read(`user-roles/${id}/${bo.id}`);
  const join = () => commands.joinClub(rider, id, club.name);
  const leave = () => commands.leaveClub(rider, id, club.name);
  // Each step starts from the state that the one before has left, so they cannot be reordered.
  // `join` shows why: it gives `requestedJoin` at first, but `member` right after an invitation,
  // and `requestedJoin` again once the rider has left.
  const steps = [
    [bo, 'join', join, { inviteStatus: 'requestedJoin' }],
    [
      ada,
      'declineInvite',
      () => commands.declineInvite(rider, club, owner, false),
      { inviteStatus: 'declined' },
    ],
    [bo, 'join', join, { inviteStatus: 'requestedJoin' }],
    [ada, 'approveInvite', () => commands.approveInvite(rider, club, owner), { role: 'member' }],
    [ada, 'promoteMember', () => commands.promoteMember(rider, id), { role: 'moderator' }],
    [ada, 'demoteMember', () => commands.demoteMember(rider, id), { role: 'member' }],
    [bo, 'leave', leave, null],
    [
      ada,
      'inviteToClub',
      () => commands.inviteToClub(rider, club, owner),
      expect.objectContaining({ inviteStatus: 'invited' }),
    ],
    [bo, 'join', join, { role: 'member' }],
    [bo, 'leave', leave, null],
    [bo, 'join', join, { inviteStatus: 'requestedJoin' }],
    [
      ada,
      'declineInvite',
      () => commands.declineInvite(rider, club, owner, true),
      { bannedStatus: 'banned' },
    ],
    [ada, 'unBanMember', () => commands.unbanMember(rider, id), { bannedStatus: 'unbanned' }],
    [ada, 'banMember', () => commands.banMember(rider, id), { bannedStatus: 'banned' }],
  ] as const;
  for (const [phone, event, send, outcome] of steps) {
    switchRider(phone);
    await send();
    // The event's name stands on both sides only so that a failure shows which step it was.
    expect([event, userClubRole()]).toEqual([event, outcome]);
    // `userId` is the rider concerned, Bo, even in the steps that Ada sends.
    const parameters = expect.objectContaining({ clubId: id, userId: bo.id });
    expect(logEvent).toHaveBeenLastCalledWith(`club_${event}`, parameters);
  }

  // The last step has left Ada as the current rider, so the remaining commands are the owner's.
  await commands.updateClub(owner, { ...club, name: 'Early Birds' });
  // The event carries the `humanized` text of the location, not the whole object.
  expect(logEvent).toHaveBeenLastCalledWith('club_update', expect.objectContaining({ location: 'Belvento' }));
  // `club` still has the old name, and the next check proves that archiving does not bring it
  // back.
  await commands.archive(club, ada.id);
  expect(record()).toMatchObject({ name: 'Early Birds', archived: true });
  await commands.unarchive(club, ada.id);
  expect(record().archived).toBe(false);
});

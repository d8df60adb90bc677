/*
 * Sends riders' commands to a running test server and checks what other riders can then see or do.
 * Before each test a new server starts with three riders, and olga creates the private club
 * `dawn`, so a test begins with one member and no requests. Phones act through commands and
 * requests, while `at` reads the database directly to show which lists a command has changed. The
 * steps within a test build on each other, so each command is awaited before the next.
 */
import { ActionTypes } from '../../src/model/commands';
import type { Post, RiderProfile } from '../../src/model/records';
import { type Phone, startTestServices, type TestServices } from '../testServices';
import { canReadClubs } from './visibleClubs';

let brumo: TestServices;
let owner: Phone;
let ada: Phone;
let bob: Phone;
beforeEach(async () => {
  brumo = await startTestServices();
  [owner, ada, bob] = await Promise.all([brumo.signUp('olga'), brumo.signUp('ada'), brumo.signUp('bob')]);
  // The count of 900 is bait: the server counts the members itself, so the club starts with 1.
  const form = { name: 'Dawn Patrol', isPrivate: true, memberCount: 900 };
  await owner.command(ActionTypes.SAVE_CLUB, form, 'dawn');
});
afterEach(() => brumo.close());

/**
 * Reads the stored value past any access check. A path without entries gives `null`, which is how
 * the tests see that a list has become empty.
 */
const at = (path: string) => brumo.services.database.get(`/clubs/${path}`);
/**
 * Names the club in both forms that the handlers accept, `clubId` and `club._id`. Without `user`
 * the command is about the sender, as in joining or leaving.
 */
const send = (phone: Phone, type: ActionTypes, user?: Phone) =>
  phone.command(type, { clubId: 'dawn', club: { _id: 'dawn' }, user: user && { userId: user.id } });

test('a private club shows its posts only to riders whom it has accepted', async () => {
  await owner.command(ActionTypes.SAVE_POST, { locationId: 'dawn', data: { text: 'Secret' } }, 'secret');
  const read = async (phone: Phone) => (await phone.request<{ data: Post }>('GET v2/posts/secret')).body.data;
  const feed = async (phone: Phone) =>
    (await phone.request<{ data: Post[] }>('GET v2/clubs/dawn/posts')).body.data;

  // Nobody has invited ada, so joining a private club leaves her with a request and no role.
  await send(ada, ActionTypes.JOIN_CLUB);
  expect(at(`pending/dawn/${ada.id}`)).toMatchObject({ userId: ada.id });
  // Just enough to show the post's author and to offer to join.
  expect(await read(ada)).toEqual({
    id: 'secret',
    _id: 'secret',
    ownerId: owner.id,
    locationId: 'dawn',
    data: { type: 'club-posts' },
  });
  // The feed of a club that she may not read is empty rather than an error, while writing is
  // refused with 403.
  expect(await feed(ada)).toEqual([]);
  const post = { locationId: 'dawn', data: { text: 'Let me in' } };
  expect((await ada.command(ActionTypes.SAVE_POST, post)).status).toBe(403);
  expect((await ada.command(ActionTypes.SAVE_COMMENT, { threadId: 'secret', text: 'Hm' })).status).toBe(403);

  await send(owner, ActionTypes.APPROVE_CLUB_INVITE, ada);
  // Hers was the only request, so the whole list disappears with it.
  expect(at(`pending/dawn`)).toBeNull();
  // Her own copy of the club already counts her: olga and ada make 2.
  expect(at(`users/${ada.id}/dawn`)).toMatchObject({ name: 'Dawn Patrol', memberCount: 2 });
  expect(await read(ada)).toMatchObject({
    data: { text: 'Secret' },
    parent: { data: { name: 'Dawn Patrol' } },
  });
  expect(await feed(ada)).toHaveLength(1);
});

test('what riders may do in a club depends on their role', async () => {
  await send(ada, ActionTypes.JOIN_CLUB);
  await send(owner, ActionTypes.APPROVE_CLUB_INVITE, ada);
  // Tries a role change, a ban and an archiving in turn. The payload has `_id` besides `clubId`
  // because archiving reads the former and the other two read the latter.
  const statusesOf = async (phone: Phone, user: Phone) => {
    const types = [ActionTypes.PROMOTE_CLUB_MEMBER, ActionTypes.BAN_CLUB_MEMBER, ActionTypes.ARCHIVE_CLUB];
    const statuses = [];
    for (const type of types)
      statuses.push(
        (await phone.command(type, { clubId: 'dawn', _id: 'dawn', user: { userId: user.id } })).status,
      );
    return statuses;
  };
  expect(await statusesOf(bob, ada)).toEqual([403, 403, 403]);
  expect(await statusesOf(ada, bob)).toEqual([403, 403, 403]);
  // As a plain member ada fails the permission check, which comes before the check that protects
  // the owner.
  expect(await statusesOf(ada, owner)).toEqual([403, 403, 403]);

  await send(owner, ActionTypes.PROMOTE_CLUB_MEMBER, ada);
  expect(at(`member-roles/dawn/moderator/${ada.id}`)).toMatchObject({ userId: ada.id });
  // Ada may ban riders now that she is a moderator, so this 403 comes from the protection of the
  // owner. The next one comes from the owner's role, which lacks the permission to leave.
  expect((await send(ada, ActionTypes.BAN_CLUB_MEMBER, owner)).status).toBe(403);
  expect((await send(owner, ActionTypes.LEAVE_CLUB)).status).toBe(403);

  await send(owner, ActionTypes.BAN_CLUB_MEMBER, ada);
  // A ban replaces the whole membership, so the moderator role is gone from the record and from
  // every list derived from it.
  expect(at(`user-roles/dawn/${ada.id}`)).toEqual({ bannedStatus: 'banned' });
  expect(at(`member-roles/dawn`)).toBeNull();
  expect(at(`users/${ada.id}`)).toBeNull();
  expect(at('directory/dawn/memberCount')).toBe(1);
  expect((await send(ada, ActionTypes.JOIN_CLUB)).status).toBe(403);
});

test('a manager gets an error when another one has already decided differently', async () => {
  // Repeating a decision succeeds without effect, while contradicting one gives 409. The three
  // conflicts are approving a declined request, declining a rider who is already a member, and
  // demoting one who has left. A declined rider may ask again, as the fourth step shows.
  const steps = [
    [ada, ActionTypes.JOIN_CLUB, undefined],
    [owner, ActionTypes.DECLINE_CLUB_INVITE, ada],
    [owner, ActionTypes.APPROVE_CLUB_INVITE, ada],
    [ada, ActionTypes.JOIN_CLUB, undefined],
    [owner, ActionTypes.APPROVE_CLUB_INVITE, ada],
    [owner, ActionTypes.APPROVE_CLUB_INVITE, ada],
    [owner, ActionTypes.DECLINE_CLUB_INVITE, ada],
    [owner, ActionTypes.PROMOTE_CLUB_MEMBER, ada],
    [owner, ActionTypes.PROMOTE_CLUB_MEMBER, ada],
    [ada, ActionTypes.LEAVE_CLUB, undefined],
    [owner, ActionTypes.DEMOTE_CLUB_MEMBER, ada],
  ] as const;
  const statuses = [];
  // One at a time, since each status depends on the state that the previous step left.
  for (const [phone, type, user] of steps) statuses.push((await send(phone, type, user)).status);
  expect(statuses).toEqual([204, 204, 409, 204, 204, 204, 409, 204, 204, 204, 409]);
});

test('an edit changes only the fields that it contains, and never the owner', async () => {
  // The host differs from the server's own origin. The stored URL is expected to have the same
  // path under that origin.
  const banner = 'http://10.0.2.2:4100/api/v1/images/clubs/dawn/photo';
  const edit = (data: object) => owner.command(ActionTypes.UPDATE_CLUB, { _id: 'dawn', ...data });
  await edit({ name: 'Dawn Patrol', rules: 'Be early', groupType: { _id: 'rally' }, clubBanner: banner });
  // Rules and type are missing here and must survive. Owner, member count and archiving are not
  // form fields, so they are ignored. The last three parts of the foreign picture URL don't begin
  // with `clubs/dawn/`, so the earlier banner stays.
  await edit({
    name: 'Dusk Patrol',
    owner: { userId: bob.id },
    memberCount: 0,
    archived: true,
    shareable: [''],
    clubBanner: 'https://example.com/spy.png',
  });
  expect(at('directory/dawn')).toMatchObject({
    name: 'Dusk Patrol',
    rules: 'Be early',
    isPrivate: true,
    groupType: { _id: 'rally', name: 'Rally' },
    shareable: ['ResourceOwner', 'ResourceModerators'],
    clubBanner: `${brumo.services.origin}/api/v1/images/clubs/dawn/photo`,
    owner: { userId: owner.id },
    memberCount: 1,
    archived: false,
  });
  const gift = { name: 'Yours now', owner: { userId: owner.id } };
  expect((await bob.command(ActionTypes.SAVE_CLUB, gift)).status).toBe(403);
});

test('an invitation to a private club is enough if its sender may accept riders', async () => {
  const invite = (by: Phone, user: Phone) => send(by, ActionTypes.INVITE_TO_CLUB, user);
  await invite(owner, ada);
  // Olga may accept riders, so ada skips the request. Her new record has just the role, without a
  // trace of the invitation.
  await send(ada, ActionTypes.JOIN_CLUB);
  expect(at(`user-roles/dawn/${ada.id}`)).toEqual({ role: 'member' });
  // Ada is a plain member, so her invitation doesn't open the club: bob's attempt to join becomes
  // a request.
  await invite(ada, bob);
  await send(bob, ActionTypes.JOIN_CLUB);
  expect(at(`user-roles/dawn/${bob.id}`)).toMatchObject({ inviteStatus: 'requestedJoin' });
});

test('an invitation accepts a pending rider if its sender may accept riders, and otherwise leaves the request open', async () => {
  await send(ada, ActionTypes.JOIN_CLUB);
  await send(owner, ActionTypes.INVITE_TO_CLUB, ada);
  expect(at(`user-roles/dawn/${ada.id}`)).toEqual({ role: 'member' });
  await send(bob, ActionTypes.JOIN_CLUB);
  await send(ada, ActionTypes.INVITE_TO_CLUB, bob);
  // Bob has asked and is supported by ada, so one record puts him in both lists. Declining
  // replaces that record and clears both.
  for (const list of ['pending', 'invites']) expect(at(`${list}/dawn`)).toHaveProperty(bob.id);
  await send(owner, ActionTypes.DECLINE_CLUB_INVITE, bob);
  for (const list of ['pending', 'invites']) expect(at(`${list}/dawn`)).toBeNull();
});

test('blocked riders cannot see the clubs of the rider who blocked them', async () => {
  // A function, because the same question is asked before and after the block.
  const canRead = () => canReadClubs(brumo.services, bob.id, `clubs/users/${owner.id}`);
  expect(canRead()).toBe(true);
  await owner.command(ActionTypes.BLOCK, { sink: bob.id });
  expect(canRead()).toBe(false);
});

test('pending riders become members when the club becomes public', async () => {
  await send(ada, ActionTypes.JOIN_CLUB);
  await owner.command(ActionTypes.UPDATE_CLUB, { _id: 'dawn', isPrivate: false });
  expect(at(`user-roles/dawn/${ada.id}`)).toEqual({ role: 'member' });
});

test('an archived club cannot change until it is unarchived', async () => {
  // Posted while the club is still active, so that there is something to like after the archiving.
  await owner.command(ActionTypes.SAVE_POST, { locationId: 'dawn', data: { text: 'Early' } }, 'early');
  await owner.command(ActionTypes.ARCHIVE_CLUB, { _id: 'dawn' });
  const refusal = { status: 409, message: 'This club has been archived' };
  expect(await owner.command(ActionTypes.SAVE_LIKE, { postId: 'early' })).toMatchObject(refusal);
  expect((await send(bob, ActionTypes.JOIN_CLUB)).status).toBe(409);
  const post = { locationId: 'dawn', data: { text: 'Late' } };
  expect((await owner.command(ActionTypes.SAVE_POST, post)).status).toBe(409);
  // Archiving also reaches the copy in the owner's list of clubs, and the profile below no longer
  // counts the club.
  expect(at(`users/${owner.id}/dawn/archived`)).toBe(true);
  const { body } = await owner.request<RiderProfile>(`GET v2/profiles/${owner.id}`);
  expect(body.previews.Club?.count).toBe(0);
  await owner.command(ActionTypes.UNARCHIVE_CLUB, { _id: 'dawn' });
  expect((await owner.command(ActionTypes.SAVE_POST, post)).status).toBeLessThan(300);
});

test('a club outlives the account of its owner', async () => {
  await send(ada, ActionTypes.JOIN_CLUB);
  await send(owner, ActionTypes.APPROVE_CLUB_INVITE, ada);
  expect((await owner.request('DELETE v1/accounts', {})).status).toBeLessThan(300);
  // Ada is no moderator, but she is the longest-standing member left, so the club passes to her.
  expect(at(`user-roles/dawn/${ada.id}`)).toEqual({ role: 'owner' });
  expect(at('directory/dawn')).toMatchObject({ owner: { userId: ada.id }, memberCount: 1 });
});

test('ids cannot reach other paths of the database', async () => {
  // An empty id, a deeper path, a step upwards and a special character. Just the failure matters
  // here, not which error it is.
  for (const clubId of ['', 'dawn/name', '../users', '$x'])
    expect((await bob.command(ActionTypes.JOIN_CLUB, { clubId })).status).toBeGreaterThanOrEqual(400);
  // Without a message for the rider: by that, phones know that only the id is taken.
  const isTaken = { status: 409, message: null };
  expect(await bob.command(ActionTypes.SAVE_CLUB, { name: 'Mine now' }, 'dawn')).toMatchObject(isTaken);
  // The id is checked before anything is written, so the existing club keeps its name, owner and
  // count.
  expect(at('directory/dawn')).toMatchObject({
    name: 'Dawn Patrol',
    owner: { userId: owner.id },
    memberCount: 1,
  });
});

/*
 * Runs `canShare` on a post by `ada`, with each row changing a few conditions of a common
 * baseline. Together the rows fix the order of the rules: club restrictions first, then
 * administrators, the switch, the author and finally the audience.
 */
import { ShareableSettings } from '@/model/community';
import { canShare, type SharingConditions } from './canShare';

/**
 * `ada` is among the shareable ids, so a post without an audience may be shared unless a row
 * replaces the list.
 */
const stranger: SharingConditions = {
  isAdmin: false,
  isMine: false,
  isFollowing: false,
  isEnabled: true,
  shareableUserIds: 'brumo,ada',
};
const { ResourceOwner, OwnersSubscribers, ResourceSubscribers, Everyone } = ShareableSettings;

// The list of ids counts only without an audience: with `[ResourceOwner]` the result is false
// although `ada` is listed.
test.each<[string, Partial<SharingConditions>, readonly ShareableSettings[] | undefined, boolean]>([
  ["a stranger's, for everyone", {}, [ResourceOwner, Everyone], true],
  ["a stranger's, for the author alone", {}, [ResourceOwner], false],
  ['for followers, and I follow', { isFollowing: true }, [OwnersSubscribers], true],
  ['for followers, and I do not follow', { isMember: true }, [OwnersSubscribers], false],
  ['for members, and I am one', { isMember: true }, [ResourceSubscribers], true],
  ['for members, and I am none', { isFollowing: true }, [ResourceSubscribers], false],
  ['my own, for me alone', { isMine: true }, [ResourceOwner], true],
  ['without an audience, of a rider whom the configuration names', {}, undefined, true],
  ['the same with an empty audience', {}, [], true],
  ['without an audience, of anybody else', { shareableUserIds: 'brumo' }, [], false],
  ['while sharing is off', { isMine: true, isEnabled: false }, [Everyone], false],
  ['the same for an administrator', { isAdmin: true, isEnabled: false }, [], true],
  ['in an archived club, for an administrator', { isAdmin: true, readOnly: true }, [Everyone], false],
  ['in a private club', { isMine: true, disableSharing: true }, [Everyone], false],
])('a post %s', (_, conditions, shareable, expected) => {
  expect(canShare({ ...stranger, ...conditions }, { ownerId: 'ada', shareable })).toBe(expected);
});

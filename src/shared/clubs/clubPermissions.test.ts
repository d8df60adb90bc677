/*
 * Runs the pure permission functions on plain records: a table covers the path from a stored role
 * record to its status and permission names, and a second test covers matching required names
 * against granted ones.
 */
import type { ClubRolePermissions, UserClubRole } from '@/model/records';
import { getPermissions, getUserCurrentRoleStatus, hasPermission } from './clubPermissions';

/**
 * The 1 counts as granted because `getPermissions` tests for truthiness, while false drops the
 * name.
 */
const roles = {
  member: { 'read-post': true, 'write-post': 1, 'pin-post': false },
  admin: { 'edit-club': true },
} as unknown as ClubRolePermissions;

test.each([
  [undefined, 'guest', ''],
  [{ role: 'member', bannedStatus: 'banned' }, 'member', 'read-post write-post'],
  [{ role: 'admin' }, 'admin', 'edit-club'],
  [{ role: 'owner' }, 'owner', ''], // a role without permissions on the server
  [{ role: 'captain' }, 'guest', ''],
  [{ bannedStatus: 'banned', inviteStatus: 'invited' }, 'banned', ''],
  [{ bannedStatus: 'unbanned', inviteStatus: 'invited' }, 'invited', ''],
  [{ inviteStatus: 'requestedJoin' }, 'requestedJoin', ''],
  [{ inviteStatus: 'accepted' }, 'guest', ''],
])('%j is "%s" and may "%s"', (role, status, granted) => {
  expect(getUserCurrentRoleStatus(role as UserClubRole)).toBe(status);
  expect(getPermissions(role as UserClubRole, roles).join(' ')).toBe(granted);
});

// `every` is true for an empty list, so only the length check refuses the last case.
test('all required permissions have to be granted, and an empty list is refused', () => {
  const granted = ['read-post', 'write-post'];
  expect(hasPermission(['write-post'], granted)).toBe(true);
  expect(hasPermission(['write-post', 'pin-post'], granted)).toBe(false);
  expect(hasPermission([], granted)).toBe(false);
});

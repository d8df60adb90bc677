/*
 * Checks who may share a club: first by role and by the club's own settings, then with sharing
 * switched off in the configuration.
 */
import { ClubRoleStatus, ShareableSettings } from '@/model/community';
import { canShareClub } from './canShareClub';

const { ResourceOwner, ResourceModerators, ResourceSubscribers } = ShareableSettings;
const rider = { isAdmin: false, isEnabled: true };

test.each([
  ['by its owner and moderators', { shareable: [ResourceOwner, ResourceModerators] }, ['owner', 'moderator']],
  ['by members only', { shareable: [ResourceSubscribers], isPrivate: true }, ['member']],
  ['by all members, if an open club says nothing', { isPrivate: false }, ['owner', 'moderator', 'member']],
  ['by nobody, if a private club says nothing', { isPrivate: true }, []],
])('a club is shared %s', (_, club, expected) => {
  // Trying all roles also proves that those absent from `expected` are refused. `filter` keeps the
  // order of the enum, so the expected lists must follow it.
  const roles = Object.values(ClubRoleStatus);
  expect(roles.filter((role) => canShareClub({ ...rider, role }, club))).toEqual(expected);
});

test('while sharing is off, only administrators share clubs', () => {
  // The club's setting admits its owner, so only `isEnabled` can be the reason for the refusal.
  const [owner, club] = [{ role: ClubRoleStatus.owner, isEnabled: false }, { shareable: [ResourceOwner] }];
  expect(canShareClub({ ...owner, isAdmin: false }, club)).toBe(false);
  expect(canShareClub({ ...owner, isAdmin: true }, club)).toBe(true);
});

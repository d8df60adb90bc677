import { ClubRoleStatus, ShareableSettings } from '@/model/community';
import { canShareClub } from './canShareClub';

const { ResourceOwner, ResourceModerators, ResourceSubscribers } = ShareableSettings;

test.each([
  ['by its owner and moderators', { shareable: [ResourceOwner, ResourceModerators] }, ['owner', 'moderator']],
  ['by members only', { shareable: [ResourceSubscribers], isPrivate: true }, ['member']],
  ['by all members, if an open club says nothing', { isPrivate: false }, ['owner', 'moderator', 'member']],
  ['by nobody, if a private club says nothing', { isPrivate: true }, []],
])('a club is shared %s', (_, club, expected) => {
  expect(Object.values(ClubRoleStatus).filter((role) => canShareClub(club, role))).toEqual(expected);
});

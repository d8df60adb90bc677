import { ClubRoleStatus, Permissions } from '@/model/community';
import type { Club } from '@/model/records';

type Section = 'intro' | 'archivedNotice' | 'joinButton' | 'description' | 'posts' | 'composeButton';
type HeaderButton = 'manageClub' | 'manageMembers' | 'invite';
type Page = Readonly<Record<'public' | 'private' | 'archived', readonly Section[]>>;

const memberPage: Page = {
  public: ['intro', 'posts', 'composeButton'],
  private: ['intro', 'posts', 'composeButton'],
  archived: ['intro', 'archivedNotice', 'posts'],
};
const visitorPage: Page = {
  public: ['intro', 'joinButton', 'description', 'posts'],
  private: ['intro', 'joinButton', 'description'],
  archived: ['archivedNotice'],
};
const bannedPage: Page = {
  public: ['description'],
  private: ['description'],
  archived: ['archivedNotice'],
};
const emptyPage: Page = { public: [], private: [], archived: ['archivedNotice'] };

/** What each role sees of a club: the sections below its banner, and a button in the header. */
const views: Record<ClubRoleStatus, { page: Page; headerButton?: HeaderButton }> = {
  // Their button depends on the permission `adminDashboard`.
  [ClubRoleStatus.owner]: { page: memberPage },
  [ClubRoleStatus.admin]: { page: memberPage },
  [ClubRoleStatus.moderator]: { page: memberPage, headerButton: 'manageMembers' },
  [ClubRoleStatus.member]: { page: memberPage, headerButton: 'invite' },
  [ClubRoleStatus.invited]: { page: visitorPage },
  [ClubRoleStatus.requestedJoin]: { page: visitorPage },
  [ClubRoleStatus.guest]: { page: visitorPage },
  [ClubRoleStatus.banned]: { page: bannedPage },
};

/** What a rider sees of a club. The server can change the permissions of a role at any time, and they come first. */
export function clubViewByRole(
  { archived, isPrivate }: Pick<Club, 'archived' | 'isPrivate'>,
  role: ClubRoleStatus,
  permissions: readonly string[],
) {
  const { page, headerButton } = views[role];
  const isMember = permissions.includes(Permissions.writePost);
  const state = archived ? 'archived' : isPrivate ? 'private' : 'public';
  const sections = permittedPage(page, isMember)[state];
  return {
    isMember,
    shows: (section: Section) => sections.includes(section),
    headerButton: permissions.includes(Permissions.adminDashboard) ? 'manageClub' : headerButton,
  } as const;
}

function permittedPage(page: Page, isMember: boolean): Page {
  if (isMember) return memberPage;
  // The server may have withdrawn the permissions of a member's role.
  return page === memberPage ? emptyPage : page;
}

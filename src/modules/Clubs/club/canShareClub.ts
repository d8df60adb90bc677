import { ClubRoleStatus, ShareableSettings } from '@/model/community';
import type { Club } from '@/model/records';

/** The setting in `Club.shareable` that lets a role share the club. Other roles never may. */
const audiences: Partial<Record<ClubRoleStatus, ShareableSettings>> = {
  [ClubRoleStatus.owner]: ShareableSettings.ResourceOwner,
  [ClubRoleStatus.moderator]: ShareableSettings.ResourceModerators,
  [ClubRoleStatus.member]: ShareableSettings.ResourceSubscribers,
};

/** Whether the club lets riders of this role hand out links to it. */
export function canShareClub(
  { shareable, isPrivate }: Partial<Pick<Club, 'shareable' | 'isPrivate'>>,
  role: ClubRoleStatus,
): boolean {
  const audience = audiences[role];
  if (!audience) return false;
  return shareable ? shareable.includes(audience) : !isPrivate;
}

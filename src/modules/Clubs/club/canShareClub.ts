import { ClubRoleStatus, ShareableSettings } from '@/model/community';
import type { Club } from '@/model/records';

/** The setting in `Club.shareable` that lets a role share the club. Other roles never may. */
const audiences: Partial<Record<ClubRoleStatus, ShareableSettings>> = {
  [ClubRoleStatus.owner]: ShareableSettings.ResourceOwner,
  [ClubRoleStatus.moderator]: ShareableSettings.ResourceModerators,
  [ClubRoleStatus.member]: ShareableSettings.ResourceSubscribers,
};

interface ClubSharingConditions {
  readonly isAdmin: boolean;
  readonly role: ClubRoleStatus;
  /** The configuration's `SHARING_ENABLED`. */
  readonly isEnabled: boolean;
}

type SharedClub = Partial<Pick<Club, 'shareable' | 'isPrivate'>>;

/** Whether the rider may share links to a club. */
export const canShareClub = (conditions: ClubSharingConditions, club: SharedClub): boolean =>
  conditions.isAdmin || (conditions.isEnabled && isInAudience(conditions.role, club));

function isInAudience(role: ClubRoleStatus, { shareable, isPrivate }: SharedClub): boolean {
  const audience = audiences[role];
  if (!audience) return false;
  return shareable ? shareable.includes(audience) : !isPrivate;
}

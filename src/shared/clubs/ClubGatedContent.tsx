import type { ReactNode } from 'react';
import type { ClubRoleStatus } from '@/model/community';
import { getUserCurrentRoleStatus, hasPermission } from './permissions';
import { useClubPermissions } from './useClubPermissions';

type Draw = (role: ClubRoleStatus, permissions: readonly string[]) => ReactNode;

export interface ClubGatedContentProps {
  clubId: string;
  profileId: string;
  /** All of them are needed. */
  permissionsCheck: readonly string[];
  /** Both are told how the rider stands to the club, and what that allows. */
  render: Draw;
  permissionDeniedComponent?: Draw;
  loadingComponent?: () => ReactNode;
}

/** What only some members of a club may see. It changes with the rider's role while it is shown. */
export function ClubGatedContent({
  clubId,
  profileId,
  permissionsCheck,
  render,
  permissionDeniedComponent,
  loadingComponent,
}: ClubGatedContentProps): ReactNode {
  const { isLoading, userClubRole, userPermissions } = useClubPermissions(clubId, profileId);
  if (isLoading) return loadingComponent?.();
  const draw = hasPermission(permissionsCheck, userPermissions) ? render : permissionDeniedComponent;
  return draw?.(getUserCurrentRoleStatus(userClubRole), userPermissions);
}

import type { ReactNode } from 'react';
import type { ClubRoleStatus } from '@/model/community';
import { getUserCurrentRoleStatus, hasPermission } from './clubPermissions';
import { useClubPermissions } from './useClubPermissions';

type Render = (role: ClubRoleStatus, permissions: readonly string[]) => ReactNode;

interface ClubGatedContentProps {
  clubId: string;
  profileId: string;
  /** The rider needs all of them. */
  permissionsCheck: readonly string[];
  /** Both get the rider's role and permissions in the club. */
  render: Render;
  permissionDeniedComponent?: Render;
  loadingComponent?: () => ReactNode;
}

/** Content for club members with certain permissions. Updates when the rider's role changes. */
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
  const renderContent = hasPermission(permissionsCheck, userPermissions) ? render : permissionDeniedComponent;
  return renderContent?.(getUserCurrentRoleStatus(userClubRole), userPermissions);
}

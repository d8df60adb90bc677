import type { ReactNode } from 'react';

export interface ClubGatedContentProps {
  clubId: string;
  profileId: string;
  permissionsCheck: readonly string[];
  /** Both are told the rider's role and what it may do. */
  render: (role: string | undefined, permissions: readonly string[]) => ReactNode;
  permissionDeniedComponent?: (role: string | undefined, permissions: readonly string[]) => ReactNode;
  loadingComponent?: () => ReactNode;
}

/** What only some members of a club may see. */
export function ClubGatedContent(_props: ClubGatedContentProps): ReactNode {
  return null;
}

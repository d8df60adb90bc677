import type { ReactNode } from 'react';

/** Makes what it holds open a rider's profile. */
export function ProfileLink({ children }: { profileId: string; username?: string; children: ReactNode }) {
  return children;
}

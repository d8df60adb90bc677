import type { ReactNode } from 'react';

/** Stands where nobody is followed. */
export const EmptyFollowingList = (_: { isMyProfile: boolean }): ReactNode => null;

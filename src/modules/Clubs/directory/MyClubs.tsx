import type { ReactNode } from 'react';

/** The clubs to which a rider belongs, live. */
export const MyClubs = (_: { profileId: string }): ReactNode => null;

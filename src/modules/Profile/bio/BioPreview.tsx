import type { ReactNode } from 'react';

/** Who a rider is, in the profile: name, place and the beginning of the bio. It leads to the whole of it. */
export const BioPreview = (_: { profileId: string }): ReactNode => null;

import type { ReactNode } from 'react';
import type { Liker } from '@/model/records';

export interface StackedAvatarsProps {
  profileRefs?: readonly Pick<Liker, '_id' | 'profilePhotoUrl'>[];
  /** 5 unless said otherwise. */
  avatarLimit?: number;
  label?: string;
}

/** A few riders, one over the other. */
export function StackedAvatars(_props: StackedAvatarsProps): ReactNode {
  return null;
}

import type { Post } from '@/model/records';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';

/** Whether the signed-in rider may edit and delete a ride: only who rode it may. */
export const useCanChangeRide = ({ ownerId }: Pick<Post, 'ownerId'>): boolean => useIsMyProfile(ownerId);

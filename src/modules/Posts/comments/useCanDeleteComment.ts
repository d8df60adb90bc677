import type { Comment } from '@/model/records';
import { useIsMyProfile } from '@/shared/profile/useMyProfile';

/** Whether the signed-in rider may delete a comment: only its author may. */
export const useCanDeleteComment = ({ userId }: Comment): boolean => useIsMyProfile(userId);

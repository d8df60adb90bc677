import type { Club } from '@/model/records';
import { InviteToBegin } from '@/modules/Profile/page/emptyLists';
import { useBeginClubPost } from './useBeginClubPost';

/** Stands in the feed of a club in which nobody has written yet. */
export const InviteToPost = ({ club }: { club: Club }) => (
  <InviteToBegin kind="Posts" onPress={useBeginClubPost(club).beginPost} />
);

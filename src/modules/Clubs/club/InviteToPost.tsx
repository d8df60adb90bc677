import type { Club } from '@/model/records';
import { InviteToBegin } from '@/modules/Profile/page/emptyLists';
import { useOpenClubComposer } from './useOpenClubComposer';

/** For a club without posts: invites its members to write the first one. */
export const InviteToPost = ({ club }: { club: Club }) => (
  <InviteToBegin kind="Posts" onPress={useOpenClubComposer(club).composePost} />
);

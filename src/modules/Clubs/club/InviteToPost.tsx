import type { Club } from '@/model/records';
import { FirstItemPrompt } from '@/modules/Profile/page/emptyLists';
import { useOpenClubComposer } from './useOpenClubComposer';

/** For a club without posts: invites its members to write the first one. */
export const FirstPostPrompt = ({ club }: { club: Club }) => (
  <FirstItemPrompt kind="Posts" onPress={useOpenClubComposer(club).composePost} />
);

import type { Club } from '@/model/records';
import { FirstItemPrompt } from '@/modules/Profile/page/emptyLists';
import { useOpenClubComposer } from './useOpenClubComposer';

/** Shown to the members of a club without posts: a button to write the first one. */
export const FirstPostPrompt = ({ club }: { club: Club }) => (
  <FirstItemPrompt kind="Posts" onPress={useOpenClubComposer(club).composePost} />
);

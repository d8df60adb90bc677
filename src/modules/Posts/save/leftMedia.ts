import { type Draft, draftKey } from '@/store/draftsSlice';
import type { RootState } from '@/store/state';
import type { PostsState } from '../postsSlice';

const FORM = 'unsentMedia';

/** While a rider is signed out, their unsent files are kept with their drafts, under this key. */
export const leftMediaKey = ({ auth }: RootState): string => draftKey(auth.user.profile, FORM);

/** By post: the unsent files that the rider has left at their last logout. */
export const getLeftMedia = (state: RootState): PostsState['unsentMedia'] =>
  filesOf(state.drafts[leftMediaKey(state)]);

/** The unsent files that any rider of this device has left. */
export const getAllLeftMedia = ({ drafts }: RootState): readonly PostsState['unsentMedia'][] =>
  Object.entries(drafts)
    .filter(([key]) => key.endsWith(draftKey('', FORM)))
    .map(([, draft]) => filesOf(draft));

const filesOf = (draft: Draft | undefined) => (draft?.form ?? {}) as PostsState['unsentMedia'];

import { type Draft, draftKey } from '@/store/draftsSlice';
import type { RootState } from '@/store/state';
import type { PostsState } from '../postsSlice';

const FORM = 'unsentMedia';

/** While a rider is signed out, their unsent files are a draft with this key. */
export const unsentMediaDraftKey = ({ auth }: RootState): string => draftKey(auth.user.profile, FORM);

/** By post: the files that were unsent when the rider signed out. */
export const getDraftedMedia = (state: RootState): PostsState['unsentMedia'] =>
  filesOf(state.drafts[unsentMediaDraftKey(state)]);

/** The same for all riders of this device. */
export const getAllDraftedMedia = ({ drafts }: RootState): readonly PostsState['unsentMedia'][] =>
  Object.entries(drafts)
    .filter(([key]) => key.endsWith(draftKey('', FORM)))
    .map(([, draft]) => filesOf(draft));

const filesOf = (draft: Draft | undefined) => (draft?.form ?? {}) as PostsState['unsentMedia'];

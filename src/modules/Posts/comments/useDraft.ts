import { useState } from 'react';
import { useKeeper } from '@/shared/hooks/useKeeper';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { actionCreators } from '../postsSlice';

/**
 * The text of a comment that is being written. Left unsent it waits for its writer, also over a restart, until `forget` takes
 * it away.
 */
export function useDraft(
  threadId: string,
  given?: string,
): [richText: string, setRichText: (richText: string) => void, forget: () => void] {
  const { getState, dispatch } = useAppStore();
  const me = useAppSelector(({ myProfile }) => myProfile._id);
  const [richText, setRichText] = useState(() => given || getState().posts.commentDrafts[threadId] || '');

  useKeeper(richText, () => {
    const { posts, myProfile } = getState();
    // The screen closes also when its rider signs out, and then nothing of them may stay.
    if (myProfile._id !== me || (posts.commentDrafts[threadId] ?? '') === richText) return;
    dispatch(actionCreators.keepCommentDraft(threadId, richText));
  });

  function forget() {
    setRichText('');
    dispatch(actionCreators.keepCommentDraft(threadId, ''));
  }

  return [richText, setRichText, forget];
}

import { useState } from 'react';
import { useKeeper } from '@/shared/hooks/useKeeper';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { actionCreators } from '../postsSlice';

/**
 * The text of a comment that is being written. Left unsent it waits for its writer, also over a restart. `forget` takes away
 * what was sent: the rider may have gone on writing meanwhile, or left.
 */
export function useDraft(
  threadId: string,
  given?: string,
): [richText: string, setRichText: (richText: string) => void, forget: (sent: string) => void] {
  const { getState, dispatch } = useAppStore();
  const me = useAppSelector(({ myProfile }) => myProfile._id);
  const [richText, setRichText] = useState(() => given || getState().posts.commentDrafts[threadId] || '');

  useKeeper(richText, () => {
    const { posts, myProfile } = getState();
    // The screen closes also when its rider signs out, and then nothing of them may stay.
    if (myProfile._id !== me || (posts.commentDrafts[threadId] ?? '') === richText) return;
    dispatch(actionCreators.keepCommentDraft(threadId, richText));
  });

  function forget(sent: string) {
    const restOf = (text: string) => (text.startsWith(sent) ? text.slice(sent.length).trimStart() : text);
    setRichText(restOf);
    const kept = getState().posts.commentDrafts[threadId];
    if (kept) dispatch(actionCreators.keepCommentDraft(threadId, restOf(kept)));
  }

  return [richText, setRichText, forget];
}

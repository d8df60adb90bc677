/*
 * Holds the text of an unsent comment in state and mirrors it into the store's drafts, one for
 * each profile and thread. A non-empty `initialText` wins over the stored draft.
 */
import { useState } from 'react';
import { useAutosave } from '@/shared/hooks/useAutosave';
import { useMyProfileId } from '@/shared/profile/useMyProfile';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppStore } from '@/store/hooks';

/** The draft of a comment. It is kept on the device, also over a restart, until `clear` is called. */
export function useCommentDraft(
  threadId: string,
  initialText?: string,
): [richText: string, setRichText: (richText: string) => void, clear: () => void] {
  const { getState, dispatch } = useAppStore();
  const key = draftKey(useMyProfileId(), `comment/${threadId}`);
  const readDraft = () => (getState().drafts[key]?.form as string | undefined) ?? '';
  const [richText, setRichText] = useState(() => initialText || readDraft());

  const saveDraft = (text: string) => {
    // Unchanged text dispatches nothing, and empty text deletes the entry instead of storing an
    // empty draft.
    if (text !== readDraft())
      dispatch(text ? drafts.saveDraft(key, { basis: '', form: text }) : drafts.deleteDraft(key));
  };
  useAutosave(richText, () => saveDraft(richText));

  function clear() {
    setRichText('');
    saveDraft('');
  }

  return [richText, setRichText, clear];
}

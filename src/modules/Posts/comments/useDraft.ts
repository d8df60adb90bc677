/*
 * Keeps a comment's text in state and copies it to the store's drafts under a key of profile and
 * thread. An empty `given` falls back to the stored text.
 */
import { useState } from 'react';
import { useAutosave } from '@/shared/hooks/useAutosave';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppSelector, useAppStore } from '@/store/hooks';

/** The draft of a comment. It is kept on the device, also over a restart, until `forget` is called. */
export function useDraft(
  threadId: string,
  given?: string,
): [richText: string, setRichText: (richText: string) => void, forget: () => void] {
  const { getState, dispatch } = useAppStore();
  const key = draftKey(
    useAppSelector(({ myProfile }) => myProfile._id),
    `comment/${threadId}`,
  );
  // Reads the store at the time of the call, so `keep` compares with the latest draft and not with
  // that of the last render.
  const kept = () => (getState().drafts[key]?.form as string | undefined) ?? '';
  const [richText, setRichText] = useState(() => given || kept());

  const keep = (text: string) => {
    if (text !== kept())
      dispatch(text ? drafts.saveDraft(key, { basis: '', form: text }) : drafts.deleteDraft(key));
  };
  useAutosave(richText, () => keep(richText));

  function forget() {
    setRichText('');
    keep('');
  }

  return [richText, setRichText, forget];
}

import type { Store } from '@reduxjs/toolkit';
import { useRef, useState } from 'react';
import { reverseRichText } from '@/model/mentions';
import { useAutosave } from '@/shared/hooks/useAutosave';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { RootState } from '@/store/state';

interface MessageDraft {
  readonly text: string;
}

const EMPTY: MessageDraft = { text: '' };

const keyOf = (state: RootState, partner: string) =>
  draftKey(state.auth.user.profile, `conversation/${partner}`);

/** Earlier versions saved mentions as tokens. */
const draftOf = (state: RootState, partner: string): string =>
  reverseRichText((state.drafts[keyOf(state, partner)]?.form as MessageDraft | undefined)?.text ?? '');

export function saveMessageDraft(store: Store<RootState>, partner: string, text: string): void {
  const key = keyOf(store.getState(), partner);
  store.dispatch(text ? drafts.saveDraft(key, { basis: EMPTY, form: { text } }) : drafts.deleteDraft(key));
}

interface MessageDraftHandle {
  readonly text: string;
  readonly setText: (text: string) => void;
  /** Returns the text to send and clears the draft. */
  readonly takeText: () => string;
}

/** The unsent text for a partner. It is kept on the device and shared by all open screens of the conversation. */
export function useMessageDraft(partner: string): MessageDraftHandle {
  const store = useAppStore();
  const savedText = useAppSelector((state) => draftOf(state, partner));
  /**
   * The text that is not saved to the store yet. The ref is always current: on a slow phone, a tap on "Send" may come
   * before the last letter has been rendered.
   */
  const [typedText, setTypedText] = useState<string>();
  const latestText = useRef<string>(undefined);

  function setText(text: string | undefined): void {
    latestText.current = text;
    setTypedText(text);
  }

  function save(): void {
    if (latestText.current === undefined) return;
    saveMessageDraft(store, partner, latestText.current);
    setText(undefined);
  }
  useAutosave(typedText, save);

  function takeText(): string {
    const text = (latestText.current ?? draftOf(store.getState(), partner)).trim();
    if (text) {
      setText('');
      save();
    }
    return text;
  }

  return { text: typedText ?? savedText, setText, takeText };
}

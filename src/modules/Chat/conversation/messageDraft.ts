import type { Store } from '@reduxjs/toolkit';
import { useRef, useState } from 'react';
import { useAutosave } from '@/shared/hooks/useAutosave';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import { useAppSelector, useAppStore } from '@/store/hooks';
import type { RootState } from '@/store/state';

interface MessageDraft {
  /** Rich text with mention tokens. */
  readonly text: string;
}

const EMPTY: MessageDraft = { text: '' };

const keyOf = (state: RootState, partner: string) =>
  draftKey(state.auth.user.profile, `conversation/${partner}`);

const draftOf = (state: RootState, partner: string): string =>
  (state.drafts[keyOf(state, partner)]?.form as MessageDraft | undefined)?.text ?? '';

export function keepDraft(store: Store<RootState>, partner: string, text: string): void {
  const key = keyOf(store.getState(), partner);
  store.dispatch(text ? drafts.saveDraft(key, { basis: EMPTY, form: { text } }) : drafts.deleteDraft(key));
}

interface MessageDraftHandle {
  readonly text: string;
  readonly write: (text: string) => void;
  /** Returns the text to send and clears the draft. */
  readonly take: () => string;
}

/** The unsent text for a partner. It is kept on the device and shared by all open screens of the conversation. */
export function useMessageDraft(partner: string): MessageDraftHandle {
  const store = useAppStore();
  const kept = useAppSelector((state) => draftOf(state, partner));
  /**
   * The text that is not saved to the store yet. The ref is always current: on a slow phone, a tap on "Send" may come
   * before the last letter has been rendered.
   */
  const [drawn, setDrawn] = useState<string>();
  const written = useRef<string>(undefined);

  function write(text: string | undefined): void {
    written.current = text;
    setDrawn(text);
  }

  function keep(): void {
    if (written.current === undefined) return;
    keepDraft(store, partner, written.current);
    write(undefined);
  }
  useAutosave(drawn, keep);

  function take(): string {
    const text = (written.current ?? draftOf(store.getState(), partner)).trim();
    if (text) {
      write('');
      keep();
    }
    return text;
  }

  return { text: drawn ?? kept, write, take };
}

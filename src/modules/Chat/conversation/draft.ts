import type { Store } from '@reduxjs/toolkit';
import { draftKey, actionCreators as drafts } from '@/store/draftsSlice';
import type { RootState } from '@/store/state';

interface MessageDraft {
  /** With mention tokens. */
  readonly text: string;
}

const EMPTY: MessageDraft = { text: '' };

const keyOf = (state: RootState, partner: string) =>
  draftKey(state.auth.user.profile, `conversation/${partner}`);

/** What the rider is writing to a partner. */
export const draftOf = (state: RootState, partner: string): string =>
  (state.drafts[keyOf(state, partner)]?.form as MessageDraft | undefined)?.text ?? '';

export function keepDraft(store: Store<RootState>, partner: string, text: string): void {
  const key = keyOf(store.getState(), partner);
  store.dispatch(text ? drafts.keepDraft(key, { basis: EMPTY, form: { text } }) : drafts.dropDraft(key));
}

import type { Store } from '@reduxjs/toolkit';
import { markAsUnconfirmed } from '@/api/command';
import { draftKey } from '@/store/draftsSlice';
import type { RootState } from '@/store/state';
import { saveMessageDraft } from './messageDraft';
import { sendMessage } from './sendMessage';

/** The format of drafts before there was an outbox. */
interface EarlierDraft {
  readonly text: string;
  readonly unseen?: readonly { readonly _id: string; readonly text: string; readonly isTaken?: boolean }[];
}

/**
 * Earlier versions kept unsent messages in the draft: this moves the rider's ones to the outbox. They keep their ids,
 * because some may have arrived.
 */
export function sendEarlierDrafts(store: Store<RootState>): void {
  const { auth, drafts } = store.getState();
  const own = draftKey(auth.user.profile, 'conversation/');
  for (const [key, { form }] of Object.entries(drafts)) {
    if (!key.startsWith(own)) continue;
    const partner = key.slice(own.length);
    const { text, unseen } = form as EarlierDraft;
    if (!unseen) continue;
    saveMessageDraft(store, partner, text);
    for (const { _id, text, isTaken } of unseen) {
      if (isTaken) continue;
      markAsUnconfirmed(_id);
      void sendMessage(store, partner, text, _id);
    }
  }
}

import type { Store } from '@reduxjs/toolkit';
import { currentRider } from '@/api/asker';
import { outboxEntries } from '@/api/outboxEntries';
import { ActionTypes } from '@/model/commands';
import type { Choice } from '@/store/choices';
import { domainActionCreators } from '@/store/domain';
import { getPost } from '@/store/domain/posts';
import type { RootState } from '@/store/state';

/** Takes a post off all lists at once. It comes back if the server refuses. */
export const removal = (id: string, send: () => Promise<unknown>): Choice<boolean> => ({
  subject: `delete:${id}`,
  read: (state) => Boolean(getPost(state, id).isDeleted),
  show: (isDeleted) => domainActionCreators.post.updatePost({ id, isDeleted }),
  send,
});

const REMOVALS: ReadonlySet<ActionTypes> = new Set([
  ActionTypes.DELETE_POST,
  ActionTypes.ADMIN_DELETE_POST,
  ActionTypes.HIDE_POST,
  ActionTypes.DELETE_ACTIVITY,
]);

/** The server may still list what an earlier run of the application has taken down without a connection. */
export async function keepRemoved({ dispatch }: Store<RootState>): Promise<void> {
  await outboxEntries.restore();
  for (const { rider, command } of outboxEntries.all()) {
    const { type, data } = command.action;
    if (rider === currentRider() && REMOVALS.has(type))
      dispatch(domainActionCreators.post.deletePost((data as { readonly id: string }).id));
  }
}

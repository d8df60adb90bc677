import type { Store } from '@reduxjs/toolkit';
import { isAlreadyGone } from '@/api/command';
import { fetchEvent } from '@/api/events';
import { domainActionCreators } from '@/store/domain';
import { actionCreators, getEvent } from '@/store/domain/events';
import type { RootState } from '@/store/state';

const isStored = ({ getState }: Store<RootState>, id: string) => getEvent(getState(), id).id !== undefined;

/** Fetches an event. One that is gone disappears from all lists. */
export async function requestEvent(store: Store<RootState>, id: string): ReturnType<typeof fetchEvent> {
  try {
    return await fetchEvent(id);
  } catch (error) {
    if (isAlreadyGone(error) && isStored(store, id))
      store.dispatch(domainActionCreators.markDeleted('events')(id));
    throw error;
  }
}

/** Fetches an event again that the store has. */
export async function refreshEvent(store: Store<RootState>, id: string): Promise<void> {
  if (!isStored(store, id)) return;
  const { data } = await requestEvent(store, id);
  if (data?.data) store.dispatch(actionCreators.updateEvent({ ...data.data, id }));
}

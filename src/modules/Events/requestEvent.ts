import type { Store } from '@reduxjs/toolkit';
import { isAlreadyGone } from '@/api/command';
import { fetchEvent } from '@/api/events';
import { executionLag } from '@/api/pendingRequests';
import { getSessionRiderId } from '@/api/sessionConnection';
import type { Event } from '@/model/records';
import { domainActionCreators } from '@/store/domain';
import { actionCreators, getEvent } from '@/store/domain/events';
import type { RootState } from '@/store/state';

/**
 * Fetches an event. One that is gone disappears from all lists, but not one that the rider has just created: the server
 * may not have it yet.
 */
export async function requestEvent(store: Store<RootState>, id: string): ReturnType<typeof fetchEvent> {
  try {
    return await fetchEvent(id);
  } catch (error) {
    const event = getEvent(store.getState(), id);
    if (isAlreadyGone(error) && event.id !== undefined && !isOnItsWay(event))
      store.dispatch(domainActionCreators.markDeleted('events')(id));
    throw error;
  }
}

const isOnItsWay = ({ ownerId, createdAt }: Event): boolean =>
  ownerId === getSessionRiderId() && Date.now() - createdAt < executionLag.ms;

/** Fetches an event again that the store has. */
export async function refreshEvent(store: Store<RootState>, id: string): Promise<void> {
  if (getEvent(store.getState(), id).id === undefined) return;
  const { data } = await requestEvent(store, id);
  if (data?.data) store.dispatch(actionCreators.updateEvent({ ...data.data, id }));
}

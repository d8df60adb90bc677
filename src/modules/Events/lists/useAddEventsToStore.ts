import type { Event, PaginatedResponse } from '@/model/records';
import { actionCreators } from '@/store/domain/events';
import { handlePaginatedResponse } from '@/store/domain/lists';
import { useAppDispatch } from '@/store/hooks';

/**
 * Returns a function that stores a page of events and returns the page for a list. It subscribes the list `namespace`
 * to the events: they stay in the store when the map no longer needs them.
 */
export function useAddEventsToStore() {
  const dispatch = useAppDispatch();
  return async (namespace: string, request: Promise<PaginatedResponse<Event>>) => {
    const page = handlePaginatedResponse(await request);
    if (page?.entities) dispatch(actionCreators.updateEvents(page.entities, namespace));
    return page;
  };
}

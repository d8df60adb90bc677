import type { Event, PaginatedResponse } from '@/model/records';
import { actionCreators } from '@/store/domain/events';
import { handlePaginatedResponse } from '@/store/domain/lists';
import { useAppDispatch } from '@/store/hooks';

/**
 * Gives what puts the events of a page into the store and hands on the page, as a list wants it. There the list, by the
 * name `namespace`, holds them: they stay when the map, which showed them too, lets go of them.
 */
export function useTakeEvents() {
  const dispatch = useAppDispatch();
  return async (namespace: string, asked: Promise<PaginatedResponse<Event>>) => {
    const page = handlePaginatedResponse(await asked);
    if (page?.entities) dispatch(actionCreators.updateEvents(page.entities, namespace));
    return page;
  };
}

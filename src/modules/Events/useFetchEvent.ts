import { logger } from '@/core/logger';
import { ChannelMessageTypes } from '@/model/notifications';
import { useChannelListener } from '@/shared/hooks/useChannelListener';
import { type FetchState, useFetch } from '@/shared/hooks/useFetch';
import { actionCreators, getEvent, type StoredEvent } from '@/store/domain/events';
import { useAppSelector, useAppStore } from '@/store/hooks';
import { requestEvent } from './requestEvent';

interface FetchedEvent extends FetchState {
  /** The event as it is in the store, also while loading. */
  readonly event: StoredEvent;
}

/**
 * Fetches one event for its own screen. It stays in the store when the map no longer needs it. Refetches it when the
 * server has processed its photos.
 */
export function useFetchEvent(id: string): FetchedEvent {
  const event = useAppSelector((state) => getEvent(state, id));
  const store = useAppStore();
  const request = () => requestEvent(store, id);
  const storeEvent = ({ data }: Awaited<ReturnType<typeof request>>) => {
    if (data?.data) store.dispatch(actionCreators.updateEvent({ ...data.data, id }, id));
  };
  const fetchState = useFetch(id, request, storeEvent);

  useChannelListener(
    [ChannelMessageTypes.EVENT_MEDIA_SUCCESS, ChannelMessageTypes.EVENT_MEDIA_FAILURE],
    ({ payload }) => {
      if (payload.id === id) request().then(storeEvent).catch(logger.error);
    },
  );

  return { event, ...fetchState };
}

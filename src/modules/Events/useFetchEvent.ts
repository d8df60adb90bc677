import { useEffect, useEffectEvent, useState } from 'react';
import { fetchEvent } from '@/api/events';
import { logger } from '@/core/logger';
import { ChannelMessageTypes } from '@/model/notifications';
import { useChannelListener } from '@/shared/hooks/useChannelListener';
import { takeAnswer } from '@/shared/utilities/takeAnswer';
import { actionCreators, getEvent, type StoredEvent } from '@/store/domain/events';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

export interface FetchedEvent {
  /** What the store has of it, from the beginning. */
  readonly event: StoredEvent;
  readonly loading: boolean;
  readonly error: Error | null;
  /** Asks again. */
  readonly fetch: () => void;
}

/** An event for a screen of its own. It is loaded again whenever the server is done with photos of it. */
export function useFetchEvent(id: string): FetchedEvent {
  const event = useAppSelector((state) => getEvent(state, id));
  const dispatch = useAppDispatch();
  const [turn, setTurn] = useState(0);
  const question = `${id} ${turn}`;
  const [answer, setAnswer] = useState<{ question: string; error: Error | null }>();
  const current = answer?.question === question ? answer : undefined;

  async function load(): Promise<void> {
    const { data } = await fetchEvent(id);
    if (data?.data) dispatch(actionCreators.updateEvent({ ...data.data, id }));
  }
  const ask = useEffectEvent(() =>
    takeAnswer(
      load(),
      () => setAnswer({ question, error: null }),
      (error) => setAnswer({ question, error: error as Error }),
    ),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the text stands for the question
  useEffect(() => ask(), [question]);

  useChannelListener(
    [ChannelMessageTypes.EVENT_MEDIA_SUCCESS, ChannelMessageTypes.EVENT_MEDIA_FAILURE],
    ({ payload }) => {
      if (payload.id === id) load().catch(logger.error);
    },
  );

  return {
    event,
    loading: !current,
    error: current?.error ?? null,
    fetch: () => setTurn((before) => before + 1),
  };
}

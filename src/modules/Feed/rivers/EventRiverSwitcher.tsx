/*
 * Decides when the row of nearby events appears in a feed. After mounting, one effect may fetch
 * recommendations, score them and put them both in the store and in the river's state. A second
 * effect reads the saved time and asks the configured behaviour whether the river is due. It runs
 * again once recommendations arrive, because these can change the answer.
 */
import { useEffect, useEffectEvent } from 'react';
import { getEventRecommendations } from '@/api/events';
import { useConfig } from '@/core/config/ConfigProvider';
import type { AppConfig } from '@/core/config/defaults';
import { logger } from '@/core/logger';
import { keyValueStore } from '@/platform/keyValueStore';
import { cancellableRequest } from '@/shared/utilities/cancellableRequest';
import { useAppDispatch } from '@/store/hooks';
import { EventRiver } from './EventRiver';
import { type RiverEvent, sortPriority } from './sortPriority';
import { storeEvents } from './storeEvents';
import { useRiverState } from './useRiverState';

/** The storage key for when the river was last switched on, in milliseconds since 1970. */
const LAST_SEEN = 'river_events_last_seen';

/**
 * The date is part of the text, so 9:05 today differs from 9:05 yesterday, while 9:05 and 9:55 on
 * one day are equal.
 */
const hourOf = (time: Date) => `${time.toDateString()} ${time.getHours()}`;

interface RiverState {
  readonly lastSeen: Date;
  readonly now: Date;
  readonly hasRecommendations: boolean;
}

/** Whether the river is due, by the behaviour that the configuration names. */
const behaviours: Readonly<
  Record<AppConfig['EVENT_RIVER_BEHAVIOR'], ((state: RiverState) => boolean) | undefined>
> = {
  never: undefined,
  always: () => true,
  daily: ({ lastSeen, now }) => lastSeen.toDateString() !== now.toDateString(),
  hourly: ({ lastSeen, now }) => hourOf(lastSeen) !== hourOf(now),
  whenRecommended: ({ hasRecommendations }) => hasRecommendations,
};

const noEvents: readonly RiverEvent[] = [];

/**
 * Shows events near the rider, as often as the configuration says. Once shown, the river stays until the application
 * ends.
 */
export function EventRiverSwitcher({ isReady }: { isReady: boolean }) {
  const config = useConfig();
  const dispatch = useAppDispatch();
  const behaviour = config.EVENT_RIVER_BEHAVIOR;
  // The own-property check keeps a configured name such as "toString" from finding a method of the
  // object's prototype. An unknown name acts like "never": nothing is fetched and the river isn't
  // switched on.
  const isDue = Object.hasOwn(behaviours, behaviour) ? behaviours[behaviour] : undefined;
  const [isOn, setOn] = useRiverState('events', false);
  const [recommended, setRecommended] = useRiverState('recommended events', noEvents);

  const fetchRecommendations = useEffectEvent(() => {
    // "whenRecommended" needs the recommendations for its decision, even where the configuration
    // doesn't ask to show them.
    if (!isDue || !(config.EVENT_RIVER_SHOW_RECOMMENDED || behaviour === 'whenRecommended')) return;
    return cancellableRequest(getEventRecommendations(), ({ data: { recommendations } }) => {
      if (!recommendations) return;
      const events = recommendations.map(({ source, ...reasons }) => sortPriority({ ...source, ...reasons }));
      dispatch(storeEvents(events));
      setRecommended(() => events);
    });
  });
  useEffect(() => fetchRecommendations(), []);

  const hasRecommendations = recommended.length > 0;
  const showIfDue = useEffectEvent(() => {
    if (!isDue || isOn) return;
    return cancellableRequest(keyValueStore.get(LAST_SEEN), (stored) => {
      const now = new Date();
      // A missing or non-numeric time becomes 0, a day in 1970, so "daily" and "hourly" are due on
      // first use.
      if (!isDue({ lastSeen: new Date(Number(stored) || 0), now, hasRecommendations })) return;
      setOn(() => true);
      keyValueStore.set(LAST_SEEN, String(now.getTime())).catch(logger.warn);
    });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: recommendations can make the river due
  useEffect(() => showIfDue(), [hasRecommendations]);

  return isOn ? (
    <EventRiver ready={isReady} radius={config.EVENT_RIVER_SEARCH_RADIUS} data={recommended} />
  ) : null;
}

import { lruMemoize } from '@reduxjs/toolkit';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Event } from '@/model/records';
import { useNow } from '@/shared/hooks/useNow';
import type { EventMap } from '@/store/domain/events';
import { useAppSelector } from '@/store/hooks';
import { findOpenEvents } from '../isOpen';

/** Whether an event belongs to a list of this rider's. */
export type BelongsTo = (event: Event, riderId: string) => boolean;

/**
 * A rider's upcoming events, the next one first. Selected from all events in the store, so that a reservation made on
 * an event's own page shows here at once.
 */
export function useUpcomingEvents(riderId: string, belongs: BelongsTo): readonly Event[] {
  const [select] = useState(() =>
    lruMemoize(
      (events: EventMap, rider: string, now: number) =>
        findOpenEvents(events, now, (event) => belongs(event, rider)).sort(
          (a, b) => a.startDate - b.startDate,
        ),
      { resultEqualityCheck: shallowEqual },
    ),
  );
  const now = useNow();
  return useAppSelector(({ domain }) => select(domain.events, riderId, now));
}

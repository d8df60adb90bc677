import { lruMemoize } from '@reduxjs/toolkit';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Event } from '@/model/records';
import type { EventMap } from '@/store/domain/events';
import { useAppSelector } from '@/store/hooks';
import { findOpen, useNow } from '../isOpen';

/** Whether an event belongs to a list of this rider's. */
export type BelongsTo = (event: Event, riderId: string) => boolean;

/**
 * The events of a rider's list that are still to come, the next one first. All that is known counts, wherever it was
 * loaded: an answer that is given on the event's own page shows here at once.
 */
export function useOpenEventsOf(riderId: string, belongs: BelongsTo): readonly Event[] {
  const [select] = useState(() =>
    lruMemoize(
      (events: EventMap, rider: string, now: number) =>
        findOpen(events, now, (event) => belongs(event, rider)).sort((a, b) => a.startDate - b.startDate),
      { resultEqualityCheck: shallowEqual },
    ),
  );
  const now = useNow();
  return useAppSelector(({ domain }) => select(domain.events, riderId, now));
}

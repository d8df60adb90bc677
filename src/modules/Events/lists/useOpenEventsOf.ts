import { lruMemoize } from '@reduxjs/toolkit';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import type { Event } from '@/model/records';
import { entriesOf } from '@/store/domain/entityMap';
import type { EventMap } from '@/store/domain/events';
import { useAppSelector } from '@/store/hooks';
import { isOpen } from '../isOpen';

/** Whether an event belongs to a list of this rider's. */
export type BelongsTo = (event: Event, riderId: string) => boolean;

/**
 * The events of a rider's list that are still to come, the next one first. All that is known counts, wherever it was
 * loaded: an answer that is given on the event's own page shows here at once.
 */
export function useOpenEventsOf(riderId: string, belongs: BelongsTo): readonly Event[] {
  const [select] = useState(() =>
    lruMemoize((events: EventMap, rider: string) => choose(events, (event) => belongs(event, rider)), {
      resultEqualityCheck: shallowEqual,
    }),
  );
  return useAppSelector(({ domain }) => select(domain.events, riderId));
}

function choose(events: EventMap, belongs: (event: Event) => boolean): readonly Event[] {
  const now = Date.now();
  const found: Event[] = [];
  for (const [, event] of entriesOf(events)) {
    if (event.id !== undefined && isOpen(event, now) && belongs(event)) found.push(event);
  }
  return found.sort((a, b) => a.startDate - b.startDate);
}

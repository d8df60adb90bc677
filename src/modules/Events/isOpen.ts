import { useState } from 'react';
import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { useInterval } from '@/shared/hooks/useInterval';
import { entriesOf } from '@/store/domain/entityMap';
import type { EventMap } from '@/store/domain/events';

/** Whether riders can still join an event, and its organiser change it. */
export const isOpen = ({ status, endDate }: Event, now: number): boolean =>
  status === EventStatus.ACTIVE && endDate > now;

/** The known events that can still be joined, as far as somebody wants them. */
export function findOpen(events: EventMap, now: number, isWanted: (event: Event) => boolean): Event[] {
  const found: Event[] = [];
  for (const [, event] of entriesOf(events)) {
    if (event.id !== undefined && isOpen(event, now) && isWanted(event)) found.push(event);
  }
  return found;
}

/** The same as `isOpen` for a page that may be looked at while the event ends. */
export const useIsOpen = (event: Event): boolean => isOpen(event, useNow());

/** The time, for what may end while the rider looks at it. */
export function useNow(): number {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), 30_000);
  return now;
}

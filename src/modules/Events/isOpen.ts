import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { useNow } from '@/shared/hooks/useNow';
import { entriesOf } from '@/store/domain/entityMap';
import type { EventMap } from '@/store/domain/events';

/** Whether riders can still join an event, and its organiser change it. */
export const isOpen = ({ status, endDate, isDeleted }: Event, now: number): boolean =>
  status === EventStatus.ACTIVE && endDate > now && !isDeleted;

/** The events in the store that riders can still join and for which `matches` returns true. */
export function findOpenEvents(events: EventMap, now: number, matches: (event: Event) => boolean): Event[] {
  const found: Event[] = [];
  for (const [, event] of entriesOf(events)) {
    if (event.id !== undefined && isOpen(event, now) && matches(event)) found.push(event);
  }
  return found;
}

/** `isOpen` as a hook: updates when the event ends while it is on the screen. */
export const useIsOpen = (event: Event): boolean => isOpen(event, useNow());

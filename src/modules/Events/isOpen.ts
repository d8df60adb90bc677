import { useState } from 'react';
import { EventStatus } from '@/model/entities';
import type { Event } from '@/model/records';
import { useInterval } from '@/shared/hooks/useInterval';

/** Whether riders can still join an event, and its organiser change it. */
export const isOpen = ({ status, endDate }: Event, now: number): boolean =>
  status === EventStatus.ACTIVE && endDate > now;

/** The same for a page that may be looked at while the event ends. */
export function useIsOpen(event: Event): boolean {
  const [now, setNow] = useState(Date.now);
  useInterval(() => setNow(Date.now()), 30_000);
  return isOpen(event, now);
}

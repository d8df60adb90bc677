import type { Random } from '../pictures/random';
import { days, type EventDraft } from './content/events';

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Riders are awake from 6:30 to 23:30, in this machine's time zone. */
const MORNING = 6.5 * HOUR;
const WAKING = 17 * HOUR;

/** The latest moment before `today` such that riders have been awake for `awake` milliseconds since then. */
export function awakeBefore(today: number, awake: number): number {
  const waking = Math.round(awake);
  const midnight = new Date(today);
  midnight.setHours(0, 0, 0, 0);
  const sinceMorning = Math.min(WAKING, Math.max(0, today - midnight.getTime() - MORNING));
  if (waking <= sinceMorning) return midnight.getTime() + MORNING + sinceMorning - waking;
  const before = waking - sinceMorning;
  const nights = Math.ceil(before / WAKING);
  midnight.setDate(midnight.getDate() - nights);
  return midnight.getTime() + MORNING + nights * WAKING - before;
}

/** `count` times at which riders are awake, the latest first, between `from` and `to` days before `today`. */
export function momentsBetween(
  today: number,
  { from, to, count, random }: { from: number; to: number; count: number; random: Random },
): number[] {
  const step = (to - from) / count;
  return Array.from({ length: count }, (_, index) =>
    awakeBefore(today, (from + (index + random.between(0.1, 0.9)) * step) * WAKING),
  );
}

/** The start time of an event. Weeks are counted from tomorrow. */
export function startOf(today: number, [week, day, time]: EventDraft['when']): number {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  const start = new Date(today);
  const daysAhead = ((days.indexOf(day) - start.getDay() + 6) % 7) + 1 + week * 7;
  start.setDate(start.getDate() + daysAhead);
  start.setHours(hour, minute, 0, 0);
  return start.getTime();
}

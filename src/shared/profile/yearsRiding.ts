import { clamp } from '@/platform/clamp';

const MAX_YEARS = 999;

/** Parses the number at the start of a text. Null if there is none. */
export function toYearsRiding(text: string): number | null {
  const years = Number.parseInt(text, 10);
  return Number.isNaN(years) ? null : clamp(years, 0, MAX_YEARS);
}

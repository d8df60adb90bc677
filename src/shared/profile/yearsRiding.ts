const MAX_YEARS = 999;

/** Takes the number with which a text begins. Null without one. */
export function toYearsRiding(text: string): number | null {
  const years = Number.parseInt(text, 10);
  return Number.isNaN(years) ? null : Math.max(0, Math.min(years, MAX_YEARS));
}

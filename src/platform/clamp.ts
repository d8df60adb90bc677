/** The number nearest to `value` between `min` and `max`. If these cross, `min` counts. */
export const clamp = (value: number, min: number, max: number): number => Math.max(min, Math.min(value, max));

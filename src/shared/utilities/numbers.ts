/** In milliseconds. */
export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;

/** The rotation of a video in degrees: the largest of the values in its file's metadata. */
export function safeRotationNumber(...values: readonly unknown[]): number {
  const numbers = values.map((value) => Number.parseFloat(String(value))).filter((value) => value > 0);
  return Math.min(359, Math.max(0, ...numbers));
}

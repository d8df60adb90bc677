/** In milliseconds. */
export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;

/** Rounds decimally: 1.005 to two places is 1.01, although its binary value is slightly less than 1.005. */
export function round(value: number, places: number): number {
  return shiftPoint(Math.round(shiftPoint(value, places)), -places);
}

function shiftPoint(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

/** The rotation of a video in degrees: the largest of the values in its file's metadata. */
export function safeRotationNumber(...values: readonly unknown[]): number {
  const numbers = values.map((value) => Number.parseFloat(String(value))).filter((value) => value > 0);
  return Math.min(359, Math.max(0, ...numbers));
}

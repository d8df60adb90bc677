/**
 * Small helpers for arrays, addresses and texts, and a decimal rounding that moves the point in
 * the number's written form.
 */
export const isNonEmptyArray = (value: unknown): value is readonly unknown[] =>
  Array.isArray(value) && value.length > 0;

export const removeFilePrefix = (path: string): string => path.replace(/^file:\/\//, '');
export const removeProtocol = (address: string): string => address.replace(/^https:\/\//, '');

export const capitalize = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** Rounds decimally: 1.005 to two places is 1.01, although its binary value is slightly less than 1.005. */
export function round(value: number, places: number): number {
  return shiftPoint(Math.round(shiftPoint(value, places)), -places);
}

/**
 * Multiplying 1.005 by 100 gives slightly less than 100.5, but parsing "1.005e2" gives exactly
 * that. An exponent already present is added to: 1e-7 shifted by 2 is 1e-5.
 */
function shiftPoint(value: number, places: number): number {
  const [digits, exponent = '0'] = String(value).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

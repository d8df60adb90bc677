/** Finds the records that have the value: `make:"Pike & Dell"`. */
export const hasValue = (attribute: string, value: string): string => `${attribute}:${quote(value)}`;

/** Finds the records that all filters let through. */
export const allOf = (filters: readonly (string | undefined)[]): string =>
  filters.filter(Boolean).join(' AND ');

/** Only a single word can stand by itself, and not one that means something in a filter. */
const quote = (value: string): string =>
  /^(?!(AND|OR|NOT)$)\w+$/.test(value) ? value : `"${value.replace(/["\\]/g, '\\$&')}"`;

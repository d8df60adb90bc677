/** A filter for records with this value: `make:"Pike & Dell"`. */
export const valueFilter = (attribute: string, value: string): string => `${attribute}:${quote(value)}`;

/** Combines filters with AND. */
export const joinFilters = (filters: readonly (string | undefined)[]): string =>
  filters.filter(Boolean).join(' AND ');

/** Quotes a value unless it is a single word without a meaning in filters. */
const quote = (value: string): string =>
  /^(?!(AND|OR|NOT)$)\w+$/.test(value) ? value : `"${value.replace(/["\\]/g, '\\$&')}"`;

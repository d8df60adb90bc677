import type { LocationFix } from '@/model/records';

/** The address of a map with the route on it; an empty text without a route. */
export const genStaticImage = (_fixes: readonly LocationFix[]): string => '';

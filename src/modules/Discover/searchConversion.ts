import { Analytics, Prefixes } from '@/core/analytics';
import type { SignedInRoutes } from '@/model/routes';
import { useSearchState } from '@/shared/search/SearchScope';

/** Whether the surrounding results come from a search and are no suggestions. */
export const useIsSearchResult = (): boolean =>
  useSearchState(
    ({ lastSearch }) =>
      !!lastSearch &&
      (lastSearch.query !== '' || Object.values(lastSearch.refinements).some((values) => values.length > 0)),
  );

/** The analytics value for where a result was chosen. */
export const sourceIdOf = (isSearched: boolean) =>
  isSearched ? 'discovery_searched' : 'discovery_recommended';

/** Logs a search conversion: the rider has opened a result or followed a rider. */
export function sendConversion(
  conversion: { actionValue: string } & (
    | { actionType: 'screen'; actionDestination: SignedInRoutes }
    | { actionType: 'follow' }
  ),
): void {
  Analytics.logEvent(Prefixes.SEARCH).conversion().sendWithParameters(conversion, { applyContext: true });
}

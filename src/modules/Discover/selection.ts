import { Analytics, Prefixes } from '@/core/analytics';
import type { SignedInRoutes } from '@/model/routes';
import { useSearchState } from '@/shared/search/SearchScope';

/** Whether the hits around a component were searched for, and are not only suggested. */
export const useIsSearched = (): boolean =>
  useSearchState(
    ({ found }) =>
      !!found && (found.query !== '' || Object.values(found.refinements).some((values) => values.length > 0)),
  );

/** Where a rider took something from. */
export const sourceIdOf = (isSearched: boolean) =>
  isSearched ? 'discovery_searched' : 'discovery_recommended';

/** Counts that a search led to something: to a screen, or to a rider who is followed. */
export function sendConversion(
  conversion: { actionValue: string } & (
    | { actionType: 'screen'; actionDestination: SignedInRoutes }
    | { actionType: 'follow' }
  ),
): void {
  Analytics.logEvent(Prefixes.SEARCH).conversion().sendWithParameters(conversion, { applyContext: true });
}

import { allOf, hasValue } from '@/shared/search/filters';
import { SearchSettings } from '@/shared/search/SearchScope';
import { useBlockedProfilesContext } from './BlockedProfilesProvider';

/** Keeps the riders of a block out of the search around it. */
export const FilterBlockedProfiles = () => <SearchSettings {...useBlockedProfilesAlgoliaFilter()} />;

/** The same for a search with a filter of its own: it leaves out these riders too. */
export function useBlockedProfilesAlgoliaFilter(...others: readonly string[]): { filters: string } {
  const { both } = useBlockedProfilesContext();
  return { filters: buildAlgoliafilterString([...others, ...both.map(({ _id }) => _id)]) };
}

/** A rider's id is that of their record in the riders' indices too. */
export const buildAlgoliafilterString = (ids: readonly string[]): string =>
  allOf(ids.map((id) => `NOT ${hasValue('objectID', id)}`));

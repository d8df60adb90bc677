import { joinFilters, valueFilter } from '@/shared/search/filters';
import { SearchSettings } from '@/shared/search/SearchScope';
import { useBlockedProfilesContext } from './BlockedProfilesProvider';

/** Excludes blocked riders, and those who have blocked this one, from the surrounding search. */
export const FilterBlockedProfiles = () => <SearchSettings {...useBlockedProfilesAlgoliaFilter()} />;

/** The same as a search parameter. Also excludes the riders with the ids `others`. */
export function useBlockedProfilesAlgoliaFilter(...others: readonly string[]): { filters: string } {
  const { both } = useBlockedProfilesContext();
  return { filters: buildAlgoliafilterString([...others, ...both.map(({ _id }) => _id)]) };
}

/** In the riders' indices, a record's id is the rider's id. */
export const buildAlgoliafilterString = (ids: readonly string[]): string =>
  joinFilters(ids.map((id) => `NOT ${valueFilter('objectID', id)}`));

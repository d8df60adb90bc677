import { allOf, hasValue } from '@/shared/search/filters';
import { SearchSettings } from '@/shared/search/SearchScope';
import { useBlockedProfilesContext } from './BlockedProfilesProvider';

/** Keeps the riders of a block out of the search around it. */
export function FilterBlockedProfiles() {
  const { both } = useBlockedProfilesContext();
  return <SearchSettings filters={buildAlgoliafilterString(both.map(({ _id }) => _id))} />;
}

/** A rider's id is that of their record in the riders' indices too. */
export const buildAlgoliafilterString = (ids: readonly string[]): string =>
  allOf(ids.map((id) => `NOT ${hasValue('objectID', id)}`));

/*
 * Looks up the values of a facet through a debounced request and returns an empty list until there
 * is a result.
 */
import { logger } from '@/core/logger';
import type { FacetHits } from '@/platform/searchClient';
import { useDebouncedRequest } from '@/shared/hooks/useDebouncedRequest';
import { useAlgoliaClient } from './useAlgoliaClient';

/** The values of an attribute in an index, the most frequent first. */
export function useIndexFacet(
  attribute: string,
  index: string,
  query = '',
): { loading: boolean; facetValues: FacetHits['facetHits'] } {
  const client = useAlgoliaClient(index);
  // The key leaves out the index because the client keeps its first one; a change of attribute or
  // query makes a new key.
  const { loading, result } = useDebouncedRequest<FacetHits['facetHits']>(
    {
      key: JSON.stringify([attribute, query]),
      async request() {
        const { facetHits } = await client.searchForFacetValues(attribute, query);
        return facetHits ?? [];
      },
      onError: ({ message }) => void logger.warn(`failed to retrieve facet: ${attribute} ${message}`),
    },
    [],
  );
  return { loading, facetValues: result };
}

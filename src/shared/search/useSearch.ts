import { useState } from 'react';
import { logger } from '@/core/logger';
import type { SearchParams, SearchResponse } from '@/platform/searchClient';
import { useDebouncedRequest } from '@/shared/hooks/useDebouncedRequest';
import { useAlgoliaClient } from './useAlgoliaClient';

interface SearchInputs {
  query: string;
  /** Only the initial value counts. */
  index: string;
  /** For instance filters. A change starts a new search. */
  searchParams?: SearchParams;
  /** The debounce time in milliseconds. */
  debounceTime?: number;
}

/** Searches an index. The last results stay while the next search runs, and when it fails. */
export function useSearch<Hit>({ query, index, searchParams = {}, debounceTime = 250 }: SearchInputs): {
  loading: boolean;
  results: SearchResponse<Hit>['hits'];
  /** Whether the last search failed, so that the results may be outdated. */
  hasFailed: boolean;
} {
  const client = useAlgoliaClient(index);
  const [hasFailed, setFailed] = useState(false);
  const { loading, result } = useDebouncedRequest<SearchResponse<Hit>['hits']>(
    {
      key: JSON.stringify([query, searchParams]),
      delay: debounceTime,
      async request() {
        const params = { hitsPerPage: 50, ...searchParams };
        const { hits } = await client.search<Hit>(query, params);
        setFailed(false);
        return hits ?? [];
      },
      onError({ message }) {
        logger.warn(message);
        setFailed(true);
        return undefined;
      },
    },
    [],
  );
  return { loading, results: result, hasFailed };
}

import { useState } from 'react';
import { logger } from '@/core/logger';
import type { SearchAnswer, SearchParams } from '@/platform/searchClient';
import { useAnswer } from '@/shared/hooks/useAnswer';
import { useAlgoliaClient } from './useAlgoliaClient';

interface SearchInputs {
  query: string;
  /** Stays the one of the first drawing. */
  index: string;
  /** Filters, say. Others make a new search. */
  searchParams?: SearchParams;
  /** How long the rider has to pause before it is searched, in milliseconds. */
  debounceTime?: number;
}

/** Searches an index for a query. After a failure, and while it searches, the last results stay. */
export function useSearch<Hit>({ query, index, searchParams = {}, debounceTime = 250 }: SearchInputs): {
  loading: boolean;
  results: SearchAnswer<Hit>['hits'];
  /** Whether the last search failed: then nobody knows what there is. */
  hasFailed: boolean;
} {
  const client = useAlgoliaClient(index);
  const [hasFailed, setFailed] = useState(false);
  const { loading, answer } = useAnswer<SearchAnswer<Hit>['hits']>(
    {
      key: JSON.stringify([query, searchParams]),
      delay: debounceTime,
      async ask() {
        const params = { hitsPerPage: 50, ...searchParams };
        const { hits } = await client.search<Hit>(query, params);
        setFailed(false);
        return hits ?? [];
      },
      onFailure({ message }) {
        logger.warn(message);
        setFailed(true);
        return undefined;
      },
    },
    [],
  );
  return { loading, results: answer, hasFailed };
}

/*
 * Binds the shared search service to one index, so that callers pass just a query or an attribute.
 * The full name is put together once, from the configured prefix and the given name.
 */
import { useState } from 'react';
import { configService } from '@/core/config/configService';
import type { FacetHits, SearchParams, SearchResponse } from '@/platform/searchClient';
import { searchService } from './searchService';

interface SearchIndex {
  search<Hit>(query: string, params?: SearchParams): Promise<SearchResponse<Hit>>;
  searchForFacetValues(attribute: string, query: string): Promise<FacetHits>;
}

/** An index of the search service. Only the initial name counts. */
export function useAlgoliaClient(index: string): SearchIndex {
  // Opened in the state's initializer, so the handle stays the same object across renders.
  const [handle] = useState(() => openIndex(index));
  return handle;
}

function openIndex(index: string): SearchIndex {
  const name = `${configService.unsafeConfig().INSTANT_SEARCH_PREFIX ?? ''}${index}`;
  return {
    search: (query, params) => searchService.search(name, query, params),
    searchForFacetValues: (attribute, query) => searchService.searchForFacetValues(name, attribute, query),
  };
}

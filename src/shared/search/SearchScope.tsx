import { createContext, type ReactNode, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { useConfig } from '@/core/config/ConfigProvider';
import type { SearchAnswer, SearchParams } from '@/platform/searchClient';
import { useBackOnline } from '@/shared/hooks/useBackOnline';
import { Search, type SearchState } from './Search';

const searchContext = createContext(new Search());

interface SearchScopeProps {
  /** Without the prefix that the deployment gives its indices. */
  indexName: string;
  children?: ReactNode;
}

/** One search in one index, for everything inside: search box, settings, hits. */
export function SearchScope({ indexName, children }: SearchScopeProps) {
  const [search] = useState(() => new Search());
  const fullName = `${useConfig().INSTANT_SEARCH_PREFIX ?? ''}${indexName}`;
  useEffect(() => search.open(fullName), [search, fullName]);
  useEffect(() => () => search.close(), [search]);
  // Whoever shows the hits may not be there yet.
  useBackOnline(() => {
    if (search.getState().error) search.retry();
  });
  return <searchContext.Provider value={search}>{children}</searchContext.Provider>;
}

/** Adds its inputs to the search around it, as long as it is there. */
export function SearchSettings(params: SearchParams): null {
  const search = useSearchScope();
  const text = JSON.stringify(params);
  useEffect(() => search.configure(JSON.parse(text)), [search, text]);
  return null;
}

/** What changes the search around a component. */
export const useSearchScope = (): Search => useContext(searchContext);

/** Reads the search around a component, which is drawn again when what it reads changes. */
export function useSearchState<Part>(select: (state: SearchState) => Part): Part {
  const search = useSearchScope();
  return useSyncExternalStore(search.subscribe, () => select(search.getState()));
}

/** The hits of all pages that were loaded so far. */
export const useHits = <Hit,>(): SearchAnswer<Hit>['hits'] =>
  useSearchState(({ hits }) => hits as SearchAnswer<Hit>['hits']);

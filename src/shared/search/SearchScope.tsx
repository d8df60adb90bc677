import { createContext, type ReactNode, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { useConfig } from '@/core/config/ConfigProvider';
import type { SearchParams, SearchResponse } from '@/platform/searchClient';
import { useOnReconnect } from '@/shared/hooks/useOnReconnect';
import { Search, type SearchState } from './Search';

const SearchContext = createContext(new Search());

interface SearchScopeProps {
  /** Without the prefix of the deployment. */
  indexName: string;
  children?: ReactNode;
}

/** Provides a search in one index to its children: search box, settings and hits. */
export function SearchScope({ indexName, children }: SearchScopeProps) {
  const [search] = useState(() => new Search());
  const fullName = `${useConfig().INSTANT_SEARCH_PREFIX ?? ''}${indexName}`;
  useEffect(() => search.open(fullName), [search, fullName]);
  useEffect(() => () => search.close(), [search]);
  // Retries here, because the component that shows the hits may not be mounted yet.
  useOnReconnect(() => {
    if (search.getState().error) search.retry();
  });
  return <SearchContext value={search}>{children}</SearchContext>;
}

/** Adds its props to the parameters of the surrounding search while it is mounted. */
export function SearchSettings(params: SearchParams): null {
  const search = useSearchScope();
  const json = JSON.stringify(params);
  useEffect(() => search.configure(JSON.parse(json)), [search, json]);
  return null;
}

/** The surrounding search, to change it. */
export const useSearchScope = (): Search => useContext(SearchContext);

/** Selects a part of the surrounding search's state. The component renders again when that part changes. */
export function useSearchState<Part>(select: (state: SearchState) => Part): Part {
  const search = useSearchScope();
  return useSyncExternalStore(search.subscribe, () => select(search.getState()));
}

/** The hits of all loaded pages. */
export const useHits = <Hit,>(): SearchResponse<Hit>['hits'] =>
  useSearchState(({ hits }) => hits as SearchResponse<Hit>['hits']);

import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import type { SearchResponse } from '@/platform/searchClient';
import { SearchScope, SearchSettings, useHits, useSearchScope, useSearchState } from './SearchScope';

type Hits = SearchResponse<object>['hits'];

export interface SearchFailure {
  readonly error: Error;
  /** Retries the search in this index. */
  readonly retry: () => void;
}

interface SearchResults {
  /** The hits by the `key` of their index. Indices that have not responded yet are missing. */
  readonly results: Readonly<Record<string, Hits>>;
  /** The errors, by the same keys. */
  readonly failures: Readonly<Record<string, SearchFailure | undefined>>;
  readonly searchString: string;
  readonly add?: (found: { readonly key: string; readonly hits: Hits }) => void;
  readonly reportFailure?: (key: string, failure: SearchFailure | undefined) => void;
  /** Searches all indices. */
  readonly search?: (text: string) => void;
}

export const searchResultsContext = createContext<SearchResults>({
  results: {},
  failures: {},
  searchString: '',
});

interface SearchedIndex {
  name: string;
  key: string;
  /** Components for the search in this index only, for instance a filter. */
  renderIndexChildren?: () => ReactNode;
}

interface MultiIndexSearchProps {
  indexes: readonly SearchedIndex[];
  /** The limit for all indices together. */
  hitsLimit: number;
  children?: ReactNode;
}

/**
 * Runs one query in several indices. Its children read the results and change the query through `searchResultsContext`.
 */
export function MultiIndexSearch({ indexes, hitsLimit, children }: MultiIndexSearchProps) {
  if (indexes.length === 0) return null;
  return (
    <SearchResultsProvider>
      {children}
      {indexes.map(({ name, key, renderIndexChildren }) => (
        <SearchScope key={key} indexName={name}>
          {renderIndexChildren?.()}
          <SearchSettings hitsPerPage={Math.round(hitsLimit / indexes.length)} />
          <TransparentSearchRefiner />
          <ResultsEater resultsKey={key} />
        </SearchScope>
      ))}
    </SearchResultsProvider>
  );
}

function SearchResultsProvider({ children }: { children: ReactNode }) {
  const [results, setResults] = useState<SearchResults['results']>({});
  const [failures, setFailures] = useState<SearchResults['failures']>({});
  const [searchString, search] = useState('');
  const [add] = useState(
    () =>
      ({ key, hits }: { readonly key: string; readonly hits: Hits }) =>
        setResults((current) =>
          idsOf(current[key]) === idsOf(hits) ? current : { ...current, [key]: hits },
        ),
  );
  const [reportFailure] = useState(
    () => (key: string, failure: SearchFailure | undefined) =>
      setFailures((current) => (current[key] === failure ? current : { ...current, [key]: failure })),
  );
  return (
    <searchResultsContext.Provider value={{ results, failures, searchString, add, reportFailure, search }}>
      {children}
    </searchResultsContext.Provider>
  );
}

const idsOf = (hits: Hits | undefined) => hits?.map(({ objectID }) => objectID).join('-');

/** Applies the common query to the surrounding index. */
function TransparentSearchRefiner() {
  const search = useSearchScope();
  const { searchString } = useContext(searchResultsContext);
  useEffect(() => search.setQuery(searchString), [search, searchString]);
  return null;
}

/** Adds the results of the surrounding index to those of the others. */
function ResultsEater({ resultsKey }: { resultsKey: string }) {
  const hits = useHits<object>();
  const hasResponse = useSearchState(({ lastSearch }) => lastSearch !== undefined);
  const error = useSearchState((state) => state.error);
  const search = useSearchScope();
  const { add, reportFailure } = useContext(searchResultsContext);
  useEffect(() => {
    if (error) reportFailure?.(resultsKey, { error, retry: () => search.retry() });
    // Only after a response: until then the results may be incomplete.
    else if (hasResponse) reportFailure?.(resultsKey, undefined);
  }, [reportFailure, resultsKey, error, hasResponse, search]);
  useEffect(() => {
    if (hasResponse) add?.({ key: resultsKey, hits });
  }, [add, resultsKey, hits, hasResponse]);
  return null;
}

import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import type { SearchAnswer } from '@/platform/searchClient';
import { SearchScope, SearchSettings, useHits, useSearchScope, useSearchState } from './SearchScope';

type Hits = SearchAnswer<object>['hits'];

export interface SearchFailure {
  readonly error: Error;
  /** Searches that index once more. */
  readonly retry: () => void;
}

interface SearchResults {
  /** By the key that the place of use gave the index. One that has not answered yet is missing. */
  readonly results: Readonly<Record<string, Hits>>;
  /** Of the indices that could not be searched, by the same keys. */
  readonly failures: Readonly<Record<string, SearchFailure | undefined>>;
  readonly searchString: string;
  readonly add?: (found: { readonly key: string; readonly hits: Hits }) => void;
  readonly noteFailure?: (key: string, failure: SearchFailure | undefined) => void;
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
  /** What belongs into the search of this index alone, a filter for instance. */
  renderIndexChildren?: () => ReactNode;
}

interface MultiIndexSearchProps {
  indexes: readonly SearchedIndex[];
  /** Of all indices together. */
  hitsLimit: number;
  children?: ReactNode;
}

/** One query in several indices. What is inside reads and changes it through `searchResultsContext`. */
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
        setResults((held) => (idsOf(held[key]) === idsOf(hits) ? held : { ...held, [key]: hits })),
  );
  const [noteFailure] = useState(
    () => (key: string, failure: SearchFailure | undefined) =>
      setFailures((held) => (held[key] === failure ? held : { ...held, [key]: failure })),
  );
  return (
    <searchResultsContext.Provider value={{ results, failures, searchString, add, noteFailure, search }}>
      {children}
    </searchResultsContext.Provider>
  );
}

const idsOf = (hits: Hits | undefined) => hits?.map(({ objectID }) => objectID).join('-');

/** Has the index around it searched for what all are searched for. */
function TransparentSearchRefiner() {
  const search = useSearchScope();
  const { searchString } = useContext(searchResultsContext);
  useEffect(() => search.setQuery(searchString), [search, searchString]);
  return null;
}

/** Puts what the index around it has found beside what the others have. */
function ResultsEater({ resultsKey }: { resultsKey: string }) {
  const hits = useHits<object>();
  const hasAnswer = useSearchState(({ found }) => found !== undefined);
  const error = useSearchState((state) => state.error);
  const search = useSearchScope();
  const { add, noteFailure } = useContext(searchResultsContext);
  useEffect(() => {
    if (error) noteFailure?.(resultsKey, { error, retry: () => search.retry() });
    // Not before: what the other indices have found may not be all there is.
    else if (hasAnswer) noteFailure?.(resultsKey, undefined);
  }, [noteFailure, resultsKey, error, hasAnswer, search]);
  useEffect(() => {
    if (hasAnswer) add?.({ key: resultsKey, hits });
  }, [add, resultsKey, hits, hasAnswer]);
  return null;
}

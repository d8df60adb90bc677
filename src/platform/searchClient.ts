import { type LiteClient, liteClient, type SearchQuery } from 'algoliasearch/lite';
import { deployment } from './deployment';
import { NO_CONNECTION, PlatformFailure, TIMED_OUT } from './failure';
import { retryRead } from './retryRead';

/** Search parameters besides the query. */
export interface SearchParams {
  /** Counted from 0. */
  readonly page?: number;
  readonly hitsPerPage?: number;
  readonly filters?: string;
  /** All entries have to match. An entry that is a list matches if any of its items does. */
  readonly facetFilters?: readonly (string | readonly string[])[];
  /** The attributes for which `facets` returns counts. */
  readonly facets?: readonly string[];
  /** "latitude,longitude": nearer hits come first. */
  readonly aroundLatLng?: string;
  /** Derives the location from the device's IP address. */
  readonly aroundLatLngViaIP?: boolean;
  /** In metres. */
  readonly aroundRadius?: number | 'all';
  readonly attributesToRetrieve?: readonly string[];
}

export interface SearchResponse<Hit> {
  readonly hits: readonly (Hit & { readonly objectID: string })[];
  readonly nbHits: number;
  readonly page: number;
  readonly nbPages: number;
  readonly hitsPerPage: number;
  /** The number of hits for each value, by attribute. */
  readonly facets?: Readonly<Record<string, Readonly<Record<string, number>>>>;
}

export interface FacetHits {
  /** The most frequent come first. */
  readonly facetHits: readonly { readonly value: string; readonly count: number }[];
}

/** Client for the hosted search service. Rejects with errors that can be shown and logged. */
interface SearchClient {
  search<Hit>(index: string, query: string, params?: SearchParams): Promise<SearchResponse<Hit>>;
  /** The values of an attribute that match `query`. */
  searchForFacetValues(index: string, attribute: string, query: string): Promise<FacetHits>;
}

export function createSearchClient(appId: string, apiKey: string): SearchClient {
  let client: LiteClient | undefined;

  async function requestOnce<Data>(body: object): Promise<Data> {
    try {
      // Created with the first search: without an account, the service's client throws when it is created.
      client ??= liteClient(appId, apiKey, { timeouts, ...hostsOf(deployment.hosts.search) });
      // Otherwise a repeated search would return its first response until the application ends.
      await client.clearCache();
      const { results } = await client.search({ requests: [body as SearchQuery] });
      return results[0] as Data;
    } catch (error) {
      throw withoutSecrets(error);
    }
  }
  const request = <Data>(body: object) => retryRead(() => requestOnce<Data>(body));

  return {
    async search<Hit>(indexName: string, query: string, params?: SearchParams) {
      // By default each hit contains a second copy of its texts with highlights, which nobody shows.
      const response = await request<SearchResponse<Hit>>({
        indexName,
        query,
        attributesToHighlight: [],
        ...params,
      });
      return { ...response, hits: response.hits.map(withoutNulls) };
    },
    searchForFacetValues: (indexName, facet, facetQuery) =>
      request({ type: 'facet', indexName, facet, facetQuery }),
  };
}

/** An index may contain null for missing values. */
const withoutNulls = <Hit extends object>(hit: Hit): Hit =>
  Object.fromEntries(Object.entries(hit).filter(([, value]) => value !== null)) as Hit;

/** In milliseconds. The client's default connect timeout of a second is too short for mobile networks. */
const timeouts = { connect: 5_000, read: 10_000, write: 30_000 };

function hostsOf(origin: string | null): Parameters<typeof liteClient>[2] {
  if (origin === null) return {};
  const [protocol, url = ''] = origin.split('://');
  return { hosts: [{ url, protocol: protocol === 'http' ? 'http' : 'https', accept: 'readWrite' }] };
}

/** The client's errors contain the whole request with the account's key, and errors are logged. */
function withoutSecrets(error: unknown): Error {
  const { name, message, stackTrace } = error as Error & Partial<Attempts>;
  if (name !== 'RetryError') return new Error(message);
  const text = 'The search service cannot be reached.';
  if (stackTrace?.some(({ response }) => response.status)) return new Error(text);
  const isLate = stackTrace?.some(({ response }) => response.isTimedOut);
  return new PlatformFailure(isLate ? TIMED_OUT : NO_CONNECTION, text);
}

/** The part of the client's error that describes its attempts. */
interface Attempts {
  /** A missing status means that there was no response. */
  readonly stackTrace: readonly {
    readonly response: { readonly status: number; readonly isTimedOut?: boolean };
  }[];
}

import { type LiteClient, liteClient, type SearchQuery } from 'algoliasearch/lite';
import { deployment } from './deployment';
import { NO_CONNECTION, PlatformFailure, TIMED_OUT } from './failure';
import { retryRead } from './retryRead';

/** What a search may say besides its words. */
export interface SearchParams {
  /** Counted from 0. */
  readonly page?: number;
  readonly hitsPerPage?: number;
  readonly filters?: string;
  /** All of them have to match; of a list inside, any. */
  readonly facetFilters?: readonly (string | readonly string[])[];
  /** The attributes whose values are counted. */
  readonly facets?: readonly string[];
  /** "latitude,longitude": what is near comes first. */
  readonly aroundLatLng?: string;
  /** Takes the place that belongs to the device's network address. */
  readonly aroundLatLngViaIP?: boolean;
  /** In metres. */
  readonly aroundRadius?: number | 'all';
  readonly attributesToRetrieve?: readonly string[];
}

export interface SearchAnswer<Hit> {
  readonly hits: readonly (Hit & { readonly objectID: string })[];
  readonly nbHits: number;
  readonly page: number;
  readonly nbPages: number;
  readonly hitsPerPage: number;
  /** How often each value occurs, by attribute. */
  readonly facets?: Readonly<Record<string, Readonly<Record<string, number>>>>;
}

export interface FacetHits {
  /** The most frequent come first. */
  readonly facetHits: readonly { readonly value: string; readonly count: number }[];
}

/** An account with the hosted search service. Its searches reject with an error that can be shown. */
export interface SearchClient {
  search<Hit>(index: string, query: string, params?: SearchParams): Promise<SearchAnswer<Hit>>;
  /** The values of an attribute that match `query`. */
  searchForFacetValues(index: string, attribute: string, query: string): Promise<FacetHits>;
}

export function createSearchClient(appId: string, apiKey: string): SearchClient {
  let client: LiteClient | undefined;

  async function askOnce<Answer>(request: object): Promise<Answer> {
    try {
      // Not before the first search: without an account the service's client refuses to be made.
      client ??= liteClient(appId, apiKey, { timeouts, ...hostsOf(deployment.hosts.search) });
      // Otherwise a repeated search gives its first answer for as long as the application runs.
      await client.clearCache();
      const { results } = await client.search({ requests: [request as SearchQuery] });
      return results[0] as Answer;
    } catch (error) {
      throw withoutSecrets(error);
    }
  }
  const ask = <Answer>(request: object) => retryRead(() => askOnce<Answer>(request));

  return {
    async search<Hit>(indexName: string, query: string, params?: SearchParams) {
      // The service marks what was found in a copy of each text, unless it is told not to. Nobody shows that.
      const answer = await ask<SearchAnswer<Hit>>({ indexName, query, attributesToHighlight: [], ...params });
      return { ...answer, hits: answer.hits.map(withoutNulls) };
    },
    searchForFacetValues: (indexName, facet, facetQuery) =>
      ask({ type: 'facet', indexName, facet, facetQuery }),
  };
}

/** An index may hold null for what a record does not have. */
const withoutNulls = <Hit extends object>(hit: Hit): Hit =>
  Object.fromEntries(Object.entries(hit).filter(([, value]) => value !== null)) as Hit;

/** In milliseconds. The client's own are for cities: it gives up a host that has not begun to answer after a second. */
const timeouts = { connect: 5_000, read: 10_000, write: 30_000 };

function hostsOf(address: string | null): Parameters<typeof liteClient>[2] {
  if (address === null) return {};
  const [protocol, url = ''] = address.split('://');
  return { hosts: [{ url, protocol: protocol === 'http' ? 'http' : 'https', accept: 'readWrite' }] };
}

/** The client's errors carry the whole request with the account's key, and errors get logged. */
function withoutSecrets(error: unknown): Error {
  const { name, message, stackTrace } = error as Error & Partial<Tries>;
  if (name !== 'RetryError') return new Error(message);
  const words = 'The search service cannot be reached.';
  if (stackTrace?.some(({ response }) => response.status)) return new Error(words);
  const isLate = stackTrace?.some(({ response }) => response.isTimedOut);
  return new PlatformFailure(isLate ? TIMED_OUT : NO_CONNECTION, words);
}

/** What the client's error tells of its tries. */
interface Tries {
  /** Without a status there was no answer. */
  readonly stackTrace: readonly {
    readonly response: { readonly status: number; readonly isTimedOut?: boolean };
  }[];
}

import { asList, asRecord, asText } from '../core/data';
import type { Data, Feature, OpenRequest } from '../core/feature';
import { HttpResponse, Refusal, readJson } from '../core/http';
import type { Services } from '../core/services';
import { openIndex } from './indices';
import { search, searchFacet } from './search';

/** A mock of the hosted search service: the part of its protocol that the official client uses. */
export const hostedSearch: Feature = {
  open: {
    'POST 1/indexes/*/queries': handler(({ requests }, { services }) => ({
      results: asList(requests).map((request) => searchOne(asRecord(request), services)),
    })),

    'POST 1/indexes/:index/query': handler((params, { services, param }) =>
      search(openIndex(services, param('index')), params),
    ),

    'POST 1/indexes/:index/facets/:attribute/query': handler((params, { services, param }) =>
      searchFacet(openIndex(services, param('index')), param('attribute'), params),
    ),
  },
};

function searchOne(request: Data, services: Services): Data {
  const name = asText(request.indexName);
  const index = openIndex(services, name);
  const result =
    request.type === 'facet' ? searchFacet(index, asText(request.facet), request) : search(index, request);
  return { ...result, index: name };
}

/** Parses the request, and reports errors in the service's format. */
function handler(respond: (params: Data, request: OpenRequest) => Data) {
  return async (request: OpenRequest): Promise<unknown> => {
    try {
      // The client declares its JSON as "text/plain" to avoid CORS preflight requests.
      return respond(asRecord(request.body ?? (await readJson(request.content))), request);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      const { status, error: message } = error;
      return new HttpResponse(status, JSON.stringify({ message, status }), {
        'Content-Type': 'application/json',
      });
    }
  };
}

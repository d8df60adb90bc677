import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { mockConnection } from '../../test/mockConnection';
import { deployment } from './deployment';
import { createSearchClient } from './searchClient';

jest.mock('./deployment', () => ({ deployment: { hosts: { search: null } } }));

let requests: { path: string; body: unknown }[] = [];
/** The next response. Without one the server closes the connection. */
let nextResponse: { status: number; body: object } | undefined;
const server = createServer(async (request, response) => {
  let body = '';
  for await (const piece of request) body += piece;
  if (!nextResponse) return void request.socket.destroy();
  requests.push({ path: request.url?.split('?')[0] ?? '', body: JSON.parse(body) });
  response.writeHead(nextResponse.status).end(JSON.stringify(nextResponse.body));
});

beforeAll(async () => {
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const search = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  Object.assign(deployment.hosts, { search });
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
beforeEach(() => {
  requests = [];
});

test('sends a request each time', async () => {
  const { search } = createSearchClient('account', 'secret-key');
  for (const username of ['ada', 'ada2']) {
    nextResponse = {
      status: 200,
      body: { results: [{ hits: [{ objectID: '1', username, accountTypes: null }], page: 0, nbPages: 1 }] },
    };
    expect((await search('profile', 'ad', { hitsPerPage: 5 })).hits).toEqual([{ objectID: '1', username }]);
  }
  const request = { indexName: 'profile', query: 'ad', attributesToHighlight: [], hitsPerPage: 5 };
  expect(requests).toEqual(
    [1, 2].map(() => ({ path: '/1/indexes/*/queries', body: { requests: [request] } })),
  );
});

test('a refusal says why, and contains no key', async () => {
  nextResponse = { status: 400, body: { message: 'filters: Expected a value at col 5', status: 400 } };
  const error = await createSearchClient('account', 'secret-key')
    .search('club', '', { filters: 'name:' })
    .catch((reason: unknown) => reason);
  expect(error).toEqual(new Error('filters: Expected a value at col 5'));
  // The service's own error has the whole request with it.
  expect(Object.keys(error as Error)).toEqual([]);
});

test.each([
  ['no response', undefined, 'ERR_NETWORK'],
  ['a broken service', { status: 500, body: {} }, undefined],
])('%s: only the first is a missing connection', async (_, response, code) => {
  // Otherwise it is retried.
  mockConnection()(false);
  nextResponse = response;
  const error = await createSearchClient('account', 'key')
    .search('club', '')
    .catch((reason: unknown) => reason);
  expect(error).toMatchObject({ message: 'The search service cannot be reached.' });
  expect((error as { code?: string }).code).toBe(code);
});

test('without an account only the search fails', async () => {
  await expect(createSearchClient('', '').search('club', '')).rejects.toThrow(/missing/);
});

import { createServer, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { transport as onPhones, type TransportRequest } from './transport';
import { transport as inBrowsers } from './transport.web';

/** Sends only the first half of the promised content. */
let respondInPart: (response: ServerResponse) => void;
const server = createServer(({ url }, response) => {
  if (url === '/moved') response.writeHead(302, { Location: '/portal' }).end();
  else if (url === '/portal') response.end();
  else response.writeHead(200, { 'Content-Length': 8 }).write('half', () => respondInPart(response));
});

beforeAll(async () => {
  jest.useRealTimers();
  await new Promise<void>((done) => void server.listen(0, done));
});
afterAll(() => {
  server.close();
  server.closeAllConnections();
});

describe.each([
  ['on phones', onPhones],
  ['in browsers', inBrowsers],
])('%s', (_, transport) => {
  const send = (options: Partial<TransportRequest> = {}) => {
    const url = `http://localhost:${(server.address() as AddressInfo).port}`;
    return transport.send({ url, method: 'GET', headers: new Headers(), timeout: 5_000, ...options });
  };

  test('tells which address has responded in the end', async () => {
    const url = `http://localhost:${(server.address() as AddressInfo).port}`;
    expect(await send({ url: `${url}/moved` })).toMatchObject({ url: `${url}/portal` });
  });

  test.each([
    ['breaks off half-way', () => send(), 'ERR_NETWORK'],
    ['does not continue in time', () => send({ timeout: 100 }), 'ECONNABORTED'],
    ['is cancelled half-way', () => send({ signal: AbortSignal.timeout(100) }), 'ERR_CANCELED'],
    ['was cancelled before it started', () => send({ signal: AbortSignal.abort() }), 'ERR_CANCELED'],
  ])('rejects when the response %s', async (what, sendRequest, code) => {
    respondInPart = (response) => what === 'breaks off half-way' && response.destroy();
    await expect(sendRequest()).rejects.toMatchObject({ code });
  });
});

test('a request that breaks off while the phone sleeps has not timed out', async () => {
  const { port } = server.address() as AddressInfo;
  const clock = jest.spyOn(Date, 'now');
  respondInPart = (response) => {
    clock.mockReturnValue(Date.now() + 600_000);
    response.destroy();
  };
  const request = { url: `http://localhost:${port}`, method: 'GET', headers: new Headers(), timeout: 5_000 };
  await expect(onPhones.send(request)).rejects.toMatchObject({ code: 'ERR_NETWORK' });
});

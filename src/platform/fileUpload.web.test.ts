import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { uploadFile } from './fileUpload.web';

interface BrowserPage {
  readonly window: Pick<typeof globalThis, 'XMLHttpRequest' | 'Blob'>;
}

// XMLHttpRequest from jsdom, since Node has none. The virtual console hides the messages about broken
// connections.
const { JSDOM, VirtualConsole } = jest.requireActual('jsdom') as {
  JSDOM: new (page: string, options: object) => BrowserPage;
  VirtualConsole: new () => object;
};
const { window } = new JSDOM('', { url: 'http://localhost', virtualConsole: new VirtualConsole() });

const FILE_BYTES = 3_000_000;

let respond: (request: IncomingMessage, response: ServerResponse) => void;
const server = createServer((request, response) => {
  response.setHeader('Access-Control-Allow-Origin', '*');
  response.setHeader('Access-Control-Allow-Headers', '*');
  response.setHeader('Access-Control-Allow-Methods', '*');
  if (request.method === 'OPTIONS') response.end();
  else respond(request, response);
});
let url: string;

beforeAll(async () => {
  jest.useRealTimers();
  globalThis.XMLHttpRequest = window.XMLHttpRequest;
  globalThis.fetch = async () =>
    ({ blob: async () => new window.Blob([new Uint8Array(FILE_BYTES)]) }) as unknown as Response;
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/picture`;
});

afterAll(() => {
  server.closeAllConnections();
  server.close();
});

test.each([200, 403])('sends the whole file and gives status %i', async (status) => {
  let received = 0;
  let type: string | undefined;
  respond = (request, response) => {
    type = request.headers['content-type'];
    request.on('data', (part: Buffer) => {
      received += part.length;
    });
    request.on('end', () => response.writeHead(status).end());
  };
  const result = await uploadFile({
    path: 'blob:picture',
    url,
    headers: { 'Content-Type': 'application/octet' },
  });
  expect(result).toEqual({ status });
  expect({ received, type }).toEqual({ received: FILE_BYTES, type: 'application/octet' });
});

test('rejects when the connection breaks', async () => {
  respond = (request) => request.once('data', () => request.socket.destroy());
  await expect(uploadFile({ path: 'blob:picture', url })).rejects.toMatchObject({ code: 'ERR_NETWORK' });
});

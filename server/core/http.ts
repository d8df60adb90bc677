import type { IncomingMessage, ServerResponse } from 'node:http';
import { isIPv4 } from 'node:net';
import { pipeline, Readable } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { gzipSync } from 'node:zlib';
import { languageOf, type Texts, textsIn } from './texts';

/** The largest body that is read into memory. Uploaded files are streamed to disk. */
const MAX_BODY_BYTES = 5_000_000;

/** An error that is sent as the response to a request. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    /** The error code, such as "not_found". */
    readonly error: string,
    /**
     * The message for the rider, either translated or the same for all languages. A conflict (409) without one means that
     * the id is taken: phones then know that an earlier try has arrived.
     */
    readonly userMessage?: string | ((texts: Texts) => string),
  ) {
    super(error);
  }
}

/** A response that is not plain JSON with status 200. */
export class HttpResponse {
  constructor(
    readonly status: number,
    readonly body: string | Buffer | Readable | null = null,
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}
}

/** The request's URL. It is not resolved against a base: the path "//" would not be a valid URL then. */
export const urlOf = ({ url = '/' }: IncomingMessage): URL => new URL(`http://localhost${url}`);

/** Passes a stream on, and refuses it once it exceeds `maxBytes`. */
export async function* limitSize(maxBytes: number, content: Readable): AsyncGenerator<Buffer> {
  let size = 0;
  // The request stays open, so that the refusal can reach the client.
  for await (const piece of content.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>) {
    size += piece.length;
    if (size > maxBytes) throw new Refusal(413, 'too_large');
    yield piece;
  }
}

export const readBody = (request: Readable): Promise<Buffer> => buffer(limitSize(MAX_BODY_BYTES, request));

export async function readJson(request: Readable): Promise<unknown> {
  const text = (await readBody(request)).toString('utf8');
  if (text === '') return undefined;
  try {
    return JSON.parse(text);
  } catch {
    throw new Refusal(400, 'invalid_json');
  }
}

/**
 * Protects against other websites that are open in the same browser (CSRF, DNS rebinding): only pages from this
 * machine may send requests or open sockets. Returns the origin that may read the response, if the request names one.
 */
export function checkOrigin({ method, headers }: IncomingMessage): string | undefined {
  const { origin, host = '', 'sec-fetch-mode': mode } = headers;
  const name = hostnameOf(`http://${host}`);
  // DNS rebinding: a website's own name can be made to resolve to this machine.
  if (name === undefined || !isNearby(name)) throw new Refusal(403, 'foreign_host');
  // Embedded pictures and scripts, and navigation: a page can't read their content, and browsers seldom send an
  // origin with them.
  const isEmbedded = method === 'GET' && (mode === 'no-cors' || mode === 'navigate');
  if (origin === undefined || isEmbedded) return undefined;
  if (!['localhost', '127.0.0.1', '[::1]', name].includes(hostnameOf(origin) ?? ''))
    throw new Refusal(403, 'foreign_page');
  return origin;
}

const hostnameOf = (origin: string) => (URL.canParse(origin) ? new URL(origin).hostname : undefined);

/** Whether the host is an IP address or a local name, which no website can own. */
const isNearby = (name: string) =>
  name !== '' && (!name.includes('.') || isIPv4(name) || /\.(local|localhost|internal)$/.test(name));

/**
 * CORS. `*` is not allowed here, since the SDKs send credentials. Responds to preflight requests itself, and returns
 * false for these.
 */
export function handleCors(request: IncomingMessage, response: ServerResponse): boolean {
  const origin = checkOrigin(request);
  if (origin !== undefined) {
    response.setHeader('Access-Control-Allow-Origin', origin);
    response.setHeader('Access-Control-Allow-Credentials', 'true');
    response.setHeader(
      'Access-Control-Allow-Headers',
      request.headers['access-control-request-headers'] ?? '*',
    );
    response.setHeader('Access-Control-Allow-Methods', 'GET,POST,PUT,PATCH,DELETE,OPTIONS');
    response.setHeader('Access-Control-Expose-Headers', 'x-user-error-message');
    response.setHeader('Access-Control-Max-Age', '600');
  }
  response.setHeader('Vary', 'Origin');
  if (request.method !== 'OPTIONS') return true;
  response.writeHead(204).end();
  return false;
}

/** Sends what a handler returned: an `HttpResponse` as it is, nothing as an empty response, everything else as JSON. */
export function send(response: ServerResponse, result: unknown): void {
  if (result instanceof HttpResponse && result.body instanceof Readable) {
    // A client that closes the connection early, such as a video player that seeks, is not an error.
    pipeline(result.body, response.writeHead(result.status, result.headers), () => {});
  } else if (result instanceof HttpResponse) {
    response.writeHead(result.status, result.headers).end(result.body);
  } else if (result === undefined) {
    response.writeHead(204).end();
  } else {
    const text = Buffer.from(JSON.stringify(result));
    const isCompressed =
      text.length > MIN_COMPRESSED_BYTES && /\bgzip\b/.test(`${response.req.headers['accept-encoding']}`);
    response
      .writeHead(200, {
        'Content-Type': 'application/json; charset=utf-8',
        ...(isCompressed && { 'Content-Encoding': 'gzip' }),
      })
      .end(isCompressed ? gzipSync(text) : text);
  }
}

/** Responses below this size in bytes are not compressed: they fit into one network packet anyway. */
const MIN_COMPRESSED_BYTES = 1_400;

export function sendFailure(response: ServerResponse, failure: unknown): void {
  // The response has already begun, or the client has closed the connection during an upload.
  if (response.headersSent || response.req.socket.destroyed) {
    response.destroy();
    return;
  }
  const refusal = failure instanceof Refusal ? failure : new Refusal(500, 'internal_error');
  if (refusal !== failure) console.error(failure);
  const headers: Record<string, string> = { 'Content-Type': 'application/json; charset=utf-8' };
  const message = messageOf(refusal, response.req);
  // Node writes header values as Latin-1, so the UTF-8 bytes are passed as Latin-1 characters. That only works if the
  // body is a buffer, too.
  if (message)
    headers['x-user-error-message'] = Buffer.from(message.replace(/\p{Cc}/gu, ' ')).toString('latin1');
  response.writeHead(refusal.status, headers).end(Buffer.from(JSON.stringify({ error: refusal.error })));
}

/** The message for the rider, in the language of the request's `Accept-Language` header. */
export const messageOf = ({ userMessage }: Refusal, { headers }: IncomingMessage): string | undefined =>
  typeof userMessage === 'function' ? userMessage(textsIn(languageOf(headers))) : userMessage;

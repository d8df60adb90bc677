import type { IncomingMessage, ServerResponse } from 'node:http';
import { isIPv4 } from 'node:net';
import { pipeline, Readable } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { gzipSync } from 'node:zlib';
import { languageOf, type Texts, textsIn } from './texts';

/** The largest body that is read into memory; files go to disk piece by piece. */
const MAX_BODY_BYTES = 5_000_000;

/** A request that is answered with a failure. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    /** The server's own word for what went wrong, such as "not_found". */
    readonly error: string,
    /** What the rider reads: chosen from the texts of their language, or the same for all. */
    readonly userMessage?: string | ((texts: Texts) => string),
  ) {
    super(error);
  }
}

/** An answer that is not plain JSON with status 200. */
export class Reply {
  constructor(
    readonly status: number,
    readonly body: string | Buffer | Readable | null = null,
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}
}

/** What a request asks for, whatever it holds: read as relative to another address, "//" would be none. */
export const addressOf = ({ url = '/' }: IncomingMessage): URL => new URL(`http://localhost${url}`);

/** Passes on what comes in, but no more than `maxBytes`. */
export async function* upTo(maxBytes: number, content: Readable): AsyncGenerator<Buffer> {
  let size = 0;
  // The request has to stay open for the refusal to reach whoever sends.
  for await (const piece of content.iterator({ destroyOnReturn: false }) as AsyncIterable<Buffer>) {
    size += piece.length;
    if (size > maxBytes) throw new Refusal(413, 'too_large');
    yield piece;
  }
}

export const readBody = (request: Readable): Promise<Buffer> => buffer(upTo(MAX_BODY_BYTES, request));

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
 * Lets pages of these services' own ports ask, and no other website that happens to be open in the browser: it is
 * refused, since without a look at the answer it could still change something. For requests and for sockets. Gives the
 * page that may read the answer, if one asks.
 */
export function checkSender({ method, headers }: IncomingMessage): string | undefined {
  const { origin, host = '', 'sec-fetch-mode': mode } = headers;
  const name = hostnameOf(`http://${host}`);
  // A website can have its own name lead here, and then looks like a page of these services.
  if (name === undefined || !isNearby(name)) throw new Refusal(403, 'foreign_host');
  // A picture, a script or another page, which a page shows but can't read. Browsers seldom say who asks for these.
  const isEmbedded = method === 'GET' && (mode === 'no-cors' || mode === 'navigate');
  if (origin === undefined || isEmbedded) return undefined;
  if (!['localhost', '127.0.0.1', '[::1]', name].includes(hostnameOf(origin) ?? ''))
    throw new Refusal(403, 'foreign_page');
  return origin;
}

const hostnameOf = (address: string) => (URL.canParse(address) ? new URL(address).hostname : undefined);

/** Whether no website can own the name: an address of numbers, or a name of this computer or this network. */
const isNearby = (name: string) =>
  name !== '' && (!name.includes('.') || isIPv4(name) || /\.(local|localhost|internal)$/.test(name));

/**
 * Checks who asks, and tells the browser that they may. The SDKs send credentials, so `*` won't do. Answers a browser's
 * question beforehand by itself; false then.
 */
export function allowOrigins(request: IncomingMessage, response: ServerResponse): boolean {
  const origin = checkSender(request);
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

/** Sends what a handler returned: a `Reply` as it is, nothing as an empty answer, everything else as JSON. */
export function send(response: ServerResponse, result: unknown): void {
  if (result instanceof Reply && result.body instanceof Readable) {
    // Whoever goes away in the middle, as a video player does when it jumps, is no failure.
    pipeline(result.body, response.writeHead(result.status, result.headers), () => {});
  } else if (result instanceof Reply) {
    response.writeHead(result.status, result.headers).end(result.body);
  } else if (result === undefined) {
    response.writeHead(204).end();
  } else {
    const text = Buffer.from(JSON.stringify(result));
    const isPacked =
      text.length > WORTH_PACKING && /\bgzip\b/.test(`${response.req.headers['accept-encoding']}`);
    response
      .writeHead(200, {
        'Content-Type': 'application/json; charset=utf-8',
        ...(isPacked && { 'Content-Encoding': 'gzip' }),
      })
      .end(isPacked ? gzipSync(text) : text);
  }
}

/** In bytes: less than this fits one packet of the network in any case. */
const WORTH_PACKING = 1_400;

export function sendFailure(response: ServerResponse, failure: unknown): void {
  // Whoever goes away in the middle of an upload hears of nothing any more.
  if (response.headersSent || response.req.socket.destroyed) {
    response.destroy();
    return;
  }
  const refusal = failure instanceof Refusal ? failure : new Refusal(500, 'internal_error');
  if (refusal !== failure) console.error(failure);
  const headers: Record<string, string> = { 'Content-Type': 'application/json; charset=utf-8' };
  const message = messageOf(refusal, response.req);
  // A header holds one line of bytes, each given as a letter. Only beside a body of bytes are they sent as they are.
  if (message)
    headers['x-user-error-message'] = Buffer.from(message.replace(/\p{Cc}/gu, ' ')).toString('latin1');
  response.writeHead(refusal.status, headers).end(Buffer.from(JSON.stringify({ error: refusal.error })));
}

/** What a refusal tells the rider, in the language that the request asks for. */
export const messageOf = ({ userMessage }: Refusal, { headers }: IncomingMessage): string | undefined =>
  typeof userMessage === 'function' ? userMessage(textsIn(languageOf(headers))) : userMessage;

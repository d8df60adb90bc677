import type { IncomingMessage, ServerResponse } from 'node:http';
import { Refusal, readBody } from '../core/http';

/** The server side of one connection. */
export interface Channel {
  /** The `Authorization` header with which the page opened the channel, such as "Bearer …". */
  readonly authorization: string;
  send(message: object): void;
}

export interface Receiver {
  receive(message: unknown): void;
  close?(): void;
}

/** How often the server sends a message on every open connection. */
const HEARTBEAT_MS = 20_000;
/** The interval announced to the page. After 1.5 times this long without a message, it drops the connection. */
const KEEP_ALIVE_MS = 30_000;
/** A page that has been silent for this long is considered closed. */
const SESSION_TIMEOUT_MS = 60_000;

/**
 * WebChannel, the transport of Firestore's streams: the server writes numbered messages into one long-running
 * response, and the page sends its own in further requests.
 */
export class WebChannels {
  private readonly sessions = new Map<string, Session>();
  private lastSession = 0;
  private readonly heartbeat = setInterval(() => {
    for (const session of this.sessions.values()) {
      if (session.isExpired()) this.end(session);
      else session.send('noop');
    }
  }, HEARTBEAT_MS);

  constructor(private readonly open: (channel: Channel, url: URL) => Receiver) {}

  async handle(request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
    const query = url.searchParams;
    const body = new URLSearchParams(request.method === 'POST' ? String(await readBody(request)) : '');
    const id = query.get('SID');
    const known = id === null ? undefined : this.sessions.get(id);

    if (query.get('TYPE') === 'terminate') {
      if (known) this.end(known);
      response.end();
      return;
    }
    if (id !== null && !known) {
      response.writeHead(400).end('Unknown SID');
      return;
    }
    known?.acknowledge(Number(query.get('AID')));
    if (request.method === 'GET') {
      if (!known) throw new Refusal(400, 'session_missing');
      known.attach(response, query.get('CI') === '1');
      return;
    }

    response.setHeader('Content-Type', 'text/plain; charset=utf-8');
    if (known) {
      response.end(frame([known.isAttached ? 1 : 0, known.lastMessage, 0]));
      known.receive(body);
    } else {
      const session = this.start(body, url);
      response.end(frame([[0, ['c', session.id, '', 8, 14, KEEP_ALIVE_MS]]]));
      session.receive(body);
    }
  }

  close(): void {
    clearInterval(this.heartbeat);
    for (const session of this.sessions.values()) this.end(session);
  }

  private start(body: URLSearchParams, url: URL): Session {
    this.lastSession += 1;
    const session = new Session(`${Date.now()}-${this.lastSession}`);
    // The SDK sends headers in the body, to avoid CORS preflight requests.
    const authorization = /^authorization:\s*(.*)$/im.exec(body.get('headers') ?? '')?.[1] ?? '';
    const channel = { authorization, send: (message: object) => session.send(message) };
    session.receiver = this.open(channel, url);
    this.sessions.set(session.id, session);
    return session;
  }

  private end(session: Session): void {
    this.sessions.delete(session.id);
    session.end();
  }
}

class Session {
  receiver: Receiver = { receive: () => {} };
  lastMessage = 0;
  private lastReceived = -1;
  private lastRequestAt = Date.now();
  /** Messages that the page has not acknowledged. They are sent again when it reconnects. */
  private unacknowledged: (readonly [number: number, content: readonly unknown[]])[] = [];
  private response: ServerResponse | null = null;
  /**
   * For networks that buffer responses: ends the response after each message, and the page sends the next request
   * (long polling).
   */
  private isLongPolling = false;

  constructor(readonly id: string) {}

  get isAttached(): boolean {
    return this.response !== null;
  }

  isExpired(): boolean {
    return !this.isAttached && Date.now() - this.lastRequestAt > SESSION_TIMEOUT_MS;
  }

  send(message: object | 'noop'): void {
    this.lastMessage += 1;
    const numbered = [this.lastMessage, [message]] as const;
    this.unacknowledged.push(numbered);
    this.write([numbered]);
  }

  acknowledge(last: number): void {
    this.lastRequestAt = Date.now();
    this.unacknowledged = this.unacknowledged.filter(([number]) => number > last);
  }

  attach(response: ServerResponse, isLongPolling: boolean): void {
    this.response?.end();
    this.response = response;
    this.isLongPolling = isLongPolling;
    response.on('close', () => {
      if (this.response === response) this.response = null;
    });
    response.writeHead(200, { 'Content-Type': 'text/plain; charset=utf-8', 'Cache-Control': 'no-cache' });
    if (this.unacknowledged.length > 0) this.write(this.unacknowledged);
    // Proves to the page that the response is not buffered on the way.
    else if (!isLongPolling) this.send('noop');
  }

  /** Handles the messages of a request, skipping those that the page has sent again after a broken connection. */
  receive(body: URLSearchParams): void {
    const first = Number(body.get('ofs') ?? 0);
    for (let index = 0; index < Number(body.get('count')); index += 1) {
      if (first + index <= this.lastReceived) continue;
      this.lastReceived = first + index;
      this.receiver.receive(JSON.parse(body.get(`req${index}___data__`) ?? 'null'));
    }
  }

  end(): void {
    this.response?.end();
    this.response = null;
    this.receiver.close?.();
  }

  private write(messages: Session['unacknowledged']): void {
    if (!this.response) return;
    this.response.write(frame(messages));
    if (!this.isLongPolling) return;
    this.response.end();
    this.response = null;
  }
}

/** The length is in UTF-16 code units, not in bytes. */
function frame(content: unknown): string {
  const text = JSON.stringify(content);
  return `${text.length}\n${text}`;
}

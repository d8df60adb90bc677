import { randomBytes } from 'node:crypto';
import type { WebSocket } from 'ws';
import { Refusal } from '../core/http';
import type { Database } from '../core/services';
import type { State } from '../core/state';
import type { Rules } from './accessRules';
import { type Query, select } from './databaseQuery';
import { normalizePath, Tree, toJson } from './databaseTree';

interface Options {
  readonly state: State;
  readonly rules: Rules;
  /** The rider to whom an id token belongs. */
  readonly riderOf: (idToken: unknown) => string | null;
  readonly now: () => number;
}

/** The SDK's request body. Its fields depend on the action. */
interface Body {
  readonly p: string;
  /** Query and tag of a listener to a part of the data at the path. */
  readonly q?: Query;
  readonly t?: number;
  readonly d?: unknown;
  /** The hash of the data on which a transaction is based. */
  readonly h?: string;
  readonly cred?: string;
}

interface Listener {
  readonly path: string;
  readonly query?: Query;
  readonly tag?: number;
}

/** One connected phone or page. */
interface Connection {
  rider: string | null;
  /** By tag, or by path for listeners without a tag. */
  readonly listeners: Map<string | number, Listener>;
  send(message: unknown): void;
}

type Result = readonly [status: string, data?: unknown];

const DENIED: Result = ['permission_denied', 'Permission denied'];

/** The Realtime Database: the services' own access, and the SDK's WebSocket protocol. */
export function openRealtimeDatabase({ state, rules, riderOf, now }: Options) {
  const tree = state.add('database', (change) => new Tree(change));
  const connections = new Set<Connection>();

  const database: Database = {
    get: (path) => toJson(tree.at(normalizePath(path))),
    set: (path, value) => state.transaction(() => tree.put(normalizePath(path), value)),
    update: (path, values) =>
      state.transaction(() => {
        for (const [key, value] of Object.entries(values)) tree.put(childPath(path, key), value);
      }),
  };

  state.onChange(() => {
    const changes = tree.takeChanges();
    if (changes.length === 0) return;
    for (const connection of connections) {
      // The change may have revoked somebody's read access.
      revoke(connection);
      for (const listener of connection.listeners.values()) {
        const isAffected = changes.some(
          (path) => contains(path, listener.path) || contains(listener.path, path),
        );
        if (isAffected) sendData(connection, listener);
      }
    }
  });

  const read = (path: string, query?: Query) => {
    const node = tree.at(path);
    return toJson(query ? select(node, query) : node);
  };

  const sendData = ({ send }: Connection, { path, query, tag }: Listener) =>
    send({ t: 'd', d: { a: 'd', b: { p: path, d: read(path, query), t: tag } } });

  /** Cancels the listeners for which the connection's rider has lost read access. */
  function revoke({ listeners, rider, send }: Connection): void {
    for (const [key, { path, query }] of listeners) {
      if (rules(rider, 'read', path)) continue;
      listeners.delete(key);
      send({ t: 'd', d: { a: 'c', b: { p: path, q: query && [query] } } });
    }
  }

  const actions: Readonly<Record<string, (connection: Connection, body: Body) => Result>> = {
    /** `s`: statistics of the SDK, ignored. */
    s: () => ['ok'],
    auth(connection, { cred }) {
      connection.rider = riderOf(cred);
      revoke(connection);
      return connection.rider === null ? ['invalid_token', 'Invalid token'] : ['ok', {}];
    },
    unauth(connection) {
      connection.rider = null;
      revoke(connection);
      return ['ok'];
    },
    /** `q`: listen. The data are sent before the response, or the SDK would treat the path as empty. */
    q(connection, { p, q: query, t: tag }) {
      const path = normalizePath(p);
      if (!rules(connection.rider, 'read', path)) return DENIED;
      const listener = { path, query, tag };
      sendData(connection, listener);
      connection.listeners.set(tag ?? path, listener);
      return ['ok', {}];
    },
    /** `n`: stop listening. */
    n({ listeners }, { p, t: tag }) {
      listeners.delete(tag ?? normalizePath(p));
      return ['ok'];
    },
    /** `g`: get. */
    g({ rider }, { p, q: query }) {
      const path = normalizePath(p);
      return rules(rider, 'read', path) ? ['ok', read(path, query)] : DENIED;
    },
    /** `p`: put. Listeners are notified before the response, or a read right after it would return the old value. */
    p({ rider }, { p, d: value, h: computedFrom }) {
      const path = normalizePath(p);
      if (!rules(rider, 'write', path)) return DENIED;
      if (computedFrom !== undefined) throw new Refusal(400, 'unsupported_transaction');
      database.set(path, value);
      return ['ok'];
    },
  };

  function handle(connection: Connection, action: string, body: Body): Result {
    const handler = Object.hasOwn(actions, action) ? actions[action] : undefined;
    if (!handler) return ['unsupported', `The local services do not know the request "${action}"`];
    try {
      return handler(connection, body);
    } catch (error) {
      if (error instanceof Refusal) return [error.error, error.error];
      throw error;
    }
  }

  return {
    database,

    connect(socket: WebSocket, host: string): void {
      const send = (message: unknown) => socket.send(JSON.stringify(message));
      const connection: Connection = { rider: null, listeners: new Map(), send };
      connections.add(connection);
      socket.on('close', () => connections.delete(connection));
      onMessage(socket, ({ t: kind, d: message }) => {
        if (kind === 'c') {
          if (message.t === 'p') send({ t: 'c', d: { t: 'o', d: message.d } });
          return;
        }
        const [status, data = ''] = handle(connection, String(message.a), message.b as Body);
        send({ t: 'd', d: { r: message.r, b: { s: status, d: data } } });
      });
      const session = randomBytes(12).toString('base64url');
      send({ t: 'c', d: { t: 'h', d: { ts: now(), v: '5', h: host, s: session } } });
    },
  };
}

const childPath = (path: string, key: string) => normalizePath(`${normalizePath(path)}/${key}`);

/** Whether `path` equals `parent` or lies below it. */
const contains = (parent: string, path: string) => `${path}/`.startsWith(`${parent}/`);

interface Message {
  readonly t: string;
  readonly d: Readonly<Record<string, unknown>>;
}

/** Joins the frames of long messages: the SDK sends their number first. A single "0" is a keep-alive. */
function onMessage(socket: WebSocket, receive: (message: Message) => void): void {
  let expected = 0;
  let frames: string[] = [];
  socket.on('message', (data) => {
    const text = data.toString();
    if (expected === 0 && /^\d{1,6}$/.test(text)) {
      expected = Number(text);
      return;
    }
    frames.push(text);
    if (frames.length < expected) return;
    const whole = frames.join('');
    expected = 0;
    frames = [];
    try {
      receive(JSON.parse(whole) as Message);
    } catch (error) {
      console.error('A connection to the Realtime Database was closed, since its message failed:', error);
      socket.terminate();
    }
  });
}

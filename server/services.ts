/*
 * Puts the services together in one process: it locks the data folder, opens two HTTP servers,
 * fills a new state and then routes requests. On the main server a request goes to Brumo's own
 * routes first, then to Firebase and last to the application's page. The first that handles it
 * ends the chain, and an error thrown on the way becomes the response. The second server answers
 * for Firestore only. Callers end it all with `close`, which frees the folder last.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Duplex } from 'node:stream';
import { makeCommunity } from './community';
import { Files } from './core/files';
import { checkOrigin, handleCors, Refusal, sendFailure, urlOf } from './core/http';
import { lockFolder } from './core/lock';
import { decode } from './core/routes';
import type { Services } from './core/services';
import { State } from './core/state';
import { Table } from './core/table';
import { openTables } from './core/tables';
import { Tokens } from './core/tokens';
import { prepareClubs } from './features/clubAccess';
import { canReadClubs } from './features/visibleClubs';
import { openFirebase } from './firebase';
import { CommandLog } from './local/controls';
import { Faults } from './local/faults';
import type { Pages } from './pages';
import { callFunction, createRequestHandler } from './requestHandler';

interface ServicesOptions {
  /** 0 picks any free port. Firestore listens on the next one. */
  readonly port: number;
  readonly host?: string;
  /** The data folder; `null` keeps everything in memory. */
  readonly dataFolder: string | null;
  /** Deletes the data in the folder first. */
  readonly resetsData?: boolean;
  /** Serves the application's page, for all requests that no service handles. */
  readonly pages?: Pages;
  readonly upgradePages?: (request: IncomingMessage, socket: Duplex, head: Buffer) => void;
  /** Whether an empty state is filled with the demonstration community. True by default. */
  readonly community?: boolean;
  readonly now?: () => number;
}

export interface RunningServices {
  readonly url: string;
  readonly services: Services;
  close(): Promise<void>;
}

/** Starts all services that Brumo talks to. */
export async function startServices(options: ServicesOptions): Promise<RunningServices> {
  const { host = '127.0.0.1', dataFolder, now = Date.now } = options;
  const unlock = dataFolder === null ? () => {} : await lockFolder(dataFolder);
  // The folder is already locked here, so a failed start must unlock it before it passes the error
  // on.
  const [main, firestore] = await listen(options.port, host).catch((error) => {
    unlock();
    throw error;
  });
  const port = (main.address() as AddressInfo).port;
  const url = `http://${host === '127.0.0.1' || host === '0.0.0.0' ? 'localhost' : host}:${port}`;

  const filesFolder = dataFolder ? join(dataFolder, 'files') : mkdtempSync(join(tmpdir(), 'brumo-files-'));
  const stateFile = dataFolder && join(dataFolder, 'state.jsonl');
  // Lock and ports are secured by now, so a start that fails on either deletes nothing.
  if (stateFile && options.resetsData)
    for (const path of [stateFile, filesFolder]) rmSync(path, { recursive: true, force: true });
  const state = new State(stateFile, url);
  const tables = openTables(state);
  const secrets = state.add('secrets', (change) => new Table<{ key: string }>(change));
  // Looks the key up through a function, since a new state receives its key only in the
  // transaction below.
  const tokens = new Tokens(() => secrets.get('tokens')?.key ?? '', now);
  const firebase = openFirebase({
    state,
    tokens,
    projectId: 'brumo-local',
    now,
    isRider: (id) => tables.accounts.has(id),
    // `services` is declared further down: this callback and `canRead` would throw a
    // ReferenceError if they ran before `openFirebase` returns.
    callFunction: (name, data, rider) => callFunction(services, name, data, rider),
    canRead: (rider, path) => canReadClubs(services, rider, path),
  });
  const services: Services = {
    state,
    tables,
    database: firebase.database,
    documents: firebase.documents,
    pushes: firebase.pushes,
    files: new Files(filesFolder),
    tokens,
    now,
    origin: url,
  };
  state.start();
  // A state that is not new skips this, so a restart does not replace its token key. Leaving out
  // the community still creates the key and prepares the clubs.
  if (state.isNew) {
    state.transaction(() => {
      secrets.put('tokens', { key: Tokens.newKey() });
      prepareClubs(services);
      if (options.community ?? true) makeCommunity(services, now());
    });
  }

  const faults = new Faults();
  const commands = new CommandLog();
  const handle = createRequestHandler(services, faults, commands, firebase);

  main.on('request', async (request, response) => {
    try {
      const url = urlOf(request);
      if (!handleCors(request, response)) return;
      if (await handle(request, response, url)) return;
      const name = `${request.method} ${url.pathname}`;
      const handleByFirebase = () => firebase.handle(request, response, url);
      // Firebase is passed as a function, so `faults.run` decides whether and when it gets the
      // request, which it knows by a name such as "GET /local/config".
      if (await faults.run(name, response, handleByFirebase)) return;
      if (!options.pages) throw new Refusal(404, 'not_found');
      await options.pages(request, response, decode(url.pathname));
    } catch (error) {
      sendFailure(response, error);
    }
  });
  main.on('upgrade', (request, socket, head) => {
    try {
      checkOrigin(request);
      if (firebase.upgrade(request, socket, head)) return;
      if (options.upgradePages) options.upgradePages(request, socket, head);
      else socket.destroy();
    } catch {
      // An upgrade comes without a response object, so the refusal is written to the socket as raw
      // HTTP.
      socket.end('HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n');
    }
  });
  firestore.on('request', async (request, response) => {
    try {
      if (handleCors(request, response)) await firebase.handleFirestore(request, response);
    } catch (error) {
      sendFailure(response, error);
    }
  });

  return {
    url,
    services,
    async close() {
      // The order matters: the state closes after both servers have stopped, so no new request can
      // reach it, and the folder is unlocked last, when nothing here uses it any more.
      firebase.close();
      await Promise.all([main, firestore].map(stop));
      faults.close();
      state.close();
      if (dataFolder === null) rmSync(filesFolder, { recursive: true, force: true });
      unlock();
    },
  };
}

/** Longer than browsers keep idle connections: a request sent just as the server closes one would fail. */
const SERVER_OPTIONS = { keepAliveTimeout: 10 * 60_000 };

/**
 * Two servers on neighbouring ports. Firestore has its own, since it holds connections open, and browsers allow only
 * a few per port.
 */
async function listen(port: number, host: string): Promise<[Server, Server]> {
  for (let attempt = 1; ; attempt += 1) {
    const main = createServer(SERVER_OPTIONS);
    const firestore = createServer(SERVER_OPTIONS);
    try {
      await listenOn(main, port, host);
      await listenOn(firestore, (main.address() as AddressInfo).port + 1, host);
      return [main, firestore];
    } catch (error) {
      main.close();
      // With port 0 the system picks a free port, say 50000, but 50001 may be taken. Closing the
      // main server and starting over gets another pair, for up to 20 attempts. A fixed port fails
      // at once, since trying again would meet the same conflict.
      if (port !== 0 || attempt === 20) throw error;
    }
  }
}

const listenOn = (server: Server, port: number, host: string) =>
  new Promise<void>((done, fail) => {
    server.once('error', fail);
    server.listen(port, host, () => {
      // Without this, a later server error would go to a promise that is already settled, and
      // vanish silently.
      server.off('error', fail);
      done();
    });
  });

const stop = (server: Server) =>
  new Promise<void>((done) => {
    server.close(() => done());
    // `close` waits for open connections to end, and a stream could stay open indefinitely, so
    // they are cut here.
    server.closeAllConnections();
  });
